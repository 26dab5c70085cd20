/** What React Native's native code adds to the engine: timers, scheduled tasks and access to the native modules. */
import { modules } from "./answers";
import { outside } from "./outside";
import { attempt, later, repeat } from "./tasks";

type Task = { callback: ((isLate: boolean) => unknown) | null };
type Callable = Record<string, (...words: unknown[]) => unknown>;

const callables = new Map<string, () => Callable>();

export const callApp = (name: string, method: string, ...words: unknown[]) =>
  callables
    .get(name)?.()
    [method]?.(...words);

/** Sends an event of a native module to the app. */
export const emit = (event: string, ...words: unknown[]) =>
  void attempt(() => callApp("RCTDeviceEventEmitter", "emit", event, ...words));

const runTask = (task: Task) =>
  later(() => {
    const next = task.callback?.(false);
    task.callback = typeof next === "function" ? (next as Task["callback"]) : null;
    if (task.callback) runTask(task);
  });

/** For views of the old architecture, which the app does not use. */
const describeOlderViews = () => ({ NativeProps: {}, bubblingEventTypes: {}, directEventTypes: {} });

const found: Record<string, unknown> = {};
const findModule = (name: string) => {
  const native = outside.natives.react[name];
  if (!native) return null;
  const module: Record<string, unknown> = { addListener() {}, removeListeners() {} };
  for (const [method, answer] of Object.entries(native.methods))
    module[method] ??= () => {
      if (answer === "later") return Promise.resolve(null);
      return answer === "nothing" ? undefined : answer;
    };
  for (const event of native.events) module[event] = () => ({ remove() {} });
  const constants = { ...(native.methods.getConstants as object), ...modules[name]?.constants };
  return Object.assign(module, { getConstants: () => constants }, modules[name]?.methods);
};

Object.assign(globalThis, {
  setTimeout: (task: (...words: unknown[]) => void, delay: number, ...words: unknown[]) =>
    later(() => task(...words), delay),
  setInterval: (task: (...words: unknown[]) => void, delay: number, ...words: unknown[]) =>
    repeat(() => task(...words), delay),
  requestAnimationFrame: (task: (now: number) => void) => later(() => task(outside.now()), 16),
  clearTimeout: outside.clearTimer,
  clearInterval: outside.clearTimer,
  cancelAnimationFrame: outside.clearTimer,
  nativePerformanceNow: outside.now,
  nativeRuntimeScheduler: {
    unstable_scheduleCallback: (_priority: number, callback: Task["callback"]) => {
      const task = { callback };
      runTask(task);
      return task;
    },
    unstable_cancelCallback: (task: Task) => void (task.callback = null),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: outside.now,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  },
  nativeLoggingHook() {},
  nativeModuleProxy: new Proxy(
    {},
    {
      get: (_, name) =>
        typeof name !== "string" || name === "__esModule" ? undefined : (found[name] ??= findModule(name)),
    },
  ),
  RN$Bridgeless: true,
  RN$useAlwaysAvailableJSErrorHandling: false,
  RN$isRuntimeReady: () => true,
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException() {},
  RN$inExceptionHandler: () => false,
  RN$registerExceptionListener() {},
  RN$handleException: () => false,
  RN$registerCallableModule: (name: string, find: () => Callable) => callables.set(name, find),
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: describeOlderViews,
  RN$LegacyInterop_UIManager_getConstantsForViewManager: describeOlderViews,
});
