import ExpoModulesCore

/// These live as long as the process; the module is made anew for each run of the scripts.
private let sessionId = UUID().uuidString
private var hasRunBefore = false

public final class PlioUtilsModule: Module {
  private let isNativeColdBoot = !hasRunBefore

  public func definition() -> ModuleDefinition {
    Name("PlioUtilsModule")

    OnCreate {
      hasRunBefore = true
    }

    Constant("nativeSessionId") { sessionId }

    AsyncFunction("upsertIsNativeColdBoot") { self.isNativeColdBoot }
  }
}
