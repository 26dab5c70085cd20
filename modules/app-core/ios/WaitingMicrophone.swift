import AVFoundation
import CallKit
import WebRTC

/// iOS puts an app to sleep that is not seen and neither plays nor records, and WebRTC does neither before somebody is
/// connected. Until then this records, and keeps nothing: who sends the room's link by another app stays in the room.
final class WaitingMicrophone: NSObject, RTCAudioSessionDelegate {
  var isInRoom = false { didSet { if isInRoom != oldValue { follow() } } }
  private var isConnected = false { didSet { follow() } }
  private var recorder: AVAudioRecorder?

  override init() {
    super.init()
    RTCAudioSession.sharedInstance().add(self)
  }
  private func follow() {
    // A call on the phone's own screen keeps the app awake, and iOS itself switches its sound on and off.
    let hasCall = CXCallObserver().calls.contains { !$0.hasEnded }
    if isInRoom && !isConnected && !hasCall { return record() }
    if let recorder {
      recorder.stop()
      self.recorder = nil
      // The user's music, which this has stopped, goes on.
      if !isConnected && !hasCall { try? AVAudioSession.sharedInstance().setActive(false, options: .notifyOthersOnDeactivation) }
    }
    if !isInRoom && !isConnected { prepareOwnSounds() }
  }
  private func record() {
    if recorder?.isRecording == true { return }
    let settings: [String: Any] = [
      AVFormatIDKey: kAudioFormatAppleLossless, AVSampleRateKey: 44_100, AVNumberOfChannelsKey: 1]
    recorder = try? AVAudioRecorder(url: URL(fileURLWithPath: "/dev/null"), settings: settings)
    recorder?.record()
  }
  // WebRTC and iOS tell these on threads of their own.
  func audioSessionDidStartPlayOrRecord(_ session: RTCAudioSession) { DispatchQueue.main.async { self.isConnected = true } }
  func audioSessionDidStopPlayOrRecord(_ session: RTCAudioSession) { DispatchQueue.main.async { self.isConnected = false } }
  func audioSessionDidEndInterruption(_ session: RTCAudioSession, shouldResumeSession: Bool) {
    DispatchQueue.main.async { if self.isInRoom { self.follow() } }
  }
}
