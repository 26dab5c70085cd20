package app.plio.core

import android.os.Build
import android.provider.Settings
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class AndroidCallKeepModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("AndroidCallKeep")
    // A channel keeps its sound for good: this address stands for whatever ringtone the user has.
    AsyncFunction("getDefaultRingtoneUri") { Settings.System.DEFAULT_RINGTONE_URI.toString() }
    AsyncFunction("setActivityOnLockScreen") { showOverLockScreen(true) }.runOnQueue(Queues.MAIN)
    AsyncFunction("unsetActivityOnLockScreen") { showOverLockScreen(false) }.runOnQueue(Queues.MAIN)
  }
  /** False while there is no activity yet. */
  private fun showOverLockScreen(isShown: Boolean): Boolean {
    val activity = appContext.currentActivity ?: return false
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O_MR1) return true
    activity.setShowWhenLocked(isShown)
    activity.setTurnScreenOn(isShown)
    return true
  }
}
