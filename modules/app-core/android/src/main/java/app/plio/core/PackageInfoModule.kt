package app.plio.core

import android.content.pm.PackageManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PackageInfoModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PackageInfo")

    AsyncFunction("getPackageVersionName") { packageId: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      try {
        context.packageManager.getPackageInfo(packageId, 0).versionName
      } catch (_: PackageManager.NameNotFoundException) {
        null
      }
    }
  }
}
