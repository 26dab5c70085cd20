import ExpoModulesCore

/// These two live as long as the process. Each start of the scripts makes a new module.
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
