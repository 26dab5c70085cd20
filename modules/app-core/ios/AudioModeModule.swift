import AVFoundation
import ExpoModulesCore
import UIKit
import WebRTC

/// WebRTC applies this configuration whenever the sound of a room starts.
func prepareRoomAudio(atEar: Bool = false) throws {
  let configuration = RTCAudioSessionConfiguration.webRTC()
  let options = configuration.categoryOptions
  configuration.category = AVAudioSession.Category.playAndRecord.rawValue
  configuration.categoryOptions = atEar ? options.subtracting(.defaultToSpeaker) : options.union(.defaultToSpeaker)
  configuration.mode = (atEar ? AVAudioSession.Mode.voiceChat : AVAudioSession.Mode.videoChat).rawValue
  RTCAudioSessionConfiguration.setWebRTC(configuration)
  let session = RTCAudioSession.sharedInstance()
  session.lockForConfiguration()
  defer { session.unlockForConfiguration() }
  try session.setConfiguration(configuration)
}

/// Outside of rooms, the app's sounds do not stop the user's music, and the silent switch mutes them.
func prepareOwnSounds() { try? AVAudioSession.sharedInstance().setCategory(.ambient) }

public final class AudioModeModule: Module {
  private let session = AVAudioSession.sharedInstance()
  private let waiting = WaitingMicrophone()
  public func definition() -> ModuleDefinition {
    Name("AudioMode")
    Events("devices")
    OnCreate {
      let changed = AVAudioSession.routeChangeNotification
      NotificationCenter.default.addObserver(forName: changed, object: nil, queue: .main) { [weak self] _ in self?.report() }
    }
    OnDestroy { DispatchQueue.main.async { [waiting = self.waiting] in waiting.isInRoom = false } }
    AsyncFunction("updateDeviceList") { self.report() }.runOnQueue(.main)
    AsyncFunction("setAudioDevice") { (uid: String) in try self.route(to: uid) }.runOnQueue(.main)
    AsyncFunction("setMode") { (mode: String) in
      let isInRoom = mode != "DEFAULT"
      defer {
        self.waiting.isInRoom = isInRoom
        self.report()
      }
      if isInRoom { try prepareRoomAudio(atEar: mode == "AUDIO_CALL") }
      try? self.session.setPreferredInput(nil)
    }.runOnQueue(.main)
  }
  /// iOS chooses an output by its microphone. Only the loudspeaker has none.
  private func route(to uid: String) throws {
    let input = session.availableInputs?.first { $0.uid == uid }
    try prepareRoomAudio(atEar: input?.portType == .builtInMic)
    try session.setPreferredInput(input)
    try session.overrideOutputAudioPort(input == nil ? .speaker : .none)
    report()
  }
  private func report() {
    let types: [AVAudioSession.Port: String] = [
      .builtInMic: "EARPIECE", .headsetMic: "HEADPHONES", .usbAudio: "HEADPHONES", .bluetoothHFP: "BLUETOOTH"]
    let now = session.currentRoute
    // Switches the display off at the ear. Otherwise the cheek would press buttons.
    let isAtEar = waiting.isInRoom && now.outputs.contains { $0.portType == .builtInReceiver }
    UIDevice.current.isProximityMonitoringEnabled = isAtEar
    let isSpeaker = now.outputs.contains { $0.portType == .builtInSpeaker }
    var devices: [[String: Any]] = [["type": "SPEAKER", "uid": "speaker", "selected": isSpeaker]]
    for input in session.availableInputs ?? [] {
      let type = types[input.portType] ?? input.portType.rawValue
      let isSelected = !isSpeaker && input.uid == now.inputs.first?.uid
      devices.append(["type": type, "name": input.portName, "uid": input.uid, "selected": isSelected])
    }
    sendEvent("devices", ["devices": devices])
  }
}
