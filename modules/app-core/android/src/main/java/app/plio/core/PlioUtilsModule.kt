package app.plio.core

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.UUID
import java.util.concurrent.atomic.AtomicBoolean

/** Each start of the scripts makes a new module, but the companion object lives as long as the process. */
class PlioUtilsModule : Module() {
  private val isNativeColdBoot = isFirstRun.getAndSet(false)

  override fun definition() = ModuleDefinition {
    Name("PlioUtilsModule")

    Constant("nativeSessionId") { sessionId }

    AsyncFunction("upsertIsNativeColdBoot") { isNativeColdBoot }
  }

  private companion object {
    val sessionId = UUID.randomUUID().toString()
    val isFirstRun = AtomicBoolean(true)
  }
}
