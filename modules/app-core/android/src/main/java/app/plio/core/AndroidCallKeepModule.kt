package app.plio.core

import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.media.AudioAttributes
import android.os.Build
import android.provider.Settings
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class AndroidCallKeepModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("AndroidCallKeep")
    // The sound of a channel cannot be changed later, but this address always leads to the user's current ringtone.
    AsyncFunction("getDefaultRingtoneUri") { Settings.System.DEFAULT_RINGTONE_URI.toString() }
    // Not made by the notification package, whose channels have the volume of notifications, not of ringtones.
    AsyncFunction("createRingChannel") { id: String, name: String, vibrationPattern: LongArray ->
      createRingChannel(id, name, vibrationPattern)
    }
    AsyncFunction("setActivityOnLockScreen") { showOverLockScreen(true) }.runOnQueue(Queues.MAIN)
    AsyncFunction("unsetActivityOnLockScreen") { showOverLockScreen(false) }.runOnQueue(Queues.MAIN)
  }
  private fun createRingChannel(id: String, name: String, pattern: LongArray) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) return
    val asRingtone = AudioAttributes.Builder().setUsage(AudioAttributes.USAGE_NOTIFICATION_RINGTONE).build()
    val channel = NotificationChannel(id, name, NotificationManager.IMPORTANCE_HIGH).apply {
      setSound(Settings.System.DEFAULT_RINGTONE_URI, asRingtone)
      vibrationPattern = pattern
      lockscreenVisibility = Notification.VISIBILITY_PUBLIC
    }
    appContext.reactContext!!.getSystemService(NotificationManager::class.java).createNotificationChannel(channel)
  }
  /** Returns false if there is no activity yet. */
  private fun showOverLockScreen(isShown: Boolean): Boolean {
    val activity = appContext.currentActivity ?: return false
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O_MR1) return true
    activity.setShowWhenLocked(isShown)
    activity.setTurnScreenOn(isShown)
    return true
  }
}
