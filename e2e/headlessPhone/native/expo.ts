/** What Expo's native code adds to the engine: its modules and their base classes. */
import type { ExpoMembers } from "../natives";
import { expoModules } from "./answers";
import { outside } from "./outside";
import { attempt } from "./tasks";

type Listener = (...words: unknown[]) => void;

class EventEmitter {
  private listeners = new Map<string, Listener[]>();

  // Some packages pass a module to this constructor to listen to it. A module is an emitter already.
  constructor(emitter?: unknown) {
    if (emitter instanceof EventEmitter) return emitter;
  }
  /** Modules that start their work with the first listener have this function. */
  startObserving?: (event: string) => void;
  addListener(event: string, listener: Listener) {
    if (!this.listenerCount(event)) this.startObserving?.(event);
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.set(
      event,
      (this.listeners.get(event) ?? []).filter((other) => other !== listener),
    );
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  removeSubscription(subscription: { remove: () => void }) {
    subscription.remove();
  }
  emit(event: string, ...words: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) attempt(() => listener.apply(this, words));
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.length ?? 0;
  }
}
class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

const fill = (target: object, { functions, asyncFunctions, values }: ExpoMembers, answers: object = {}) => {
  for (const name of functions) Object.assign(target, { [name]: () => undefined });
  for (const name of asyncFunctions) Object.assign(target, { [name]: async () => null });
  for (const name of values)
    Object.defineProperty(target, name, {
      configurable: true,
      enumerable: true,
      writable: true,
      value: null,
    });
  Object.defineProperties(target, Object.getOwnPropertyDescriptors(answers));
};

const makeModule = (name: string) => {
  const native = outside.natives.expo[name];
  if (!native) return undefined;
  const answers = { ...expoModules[name] };
  // Packages recognize Expo's modules by this field, and then listen to the module itself.
  const module = Object.assign(new NativeModule(), { __expo_module_name__: name });
  for (const [className, members] of Object.entries(native.classes)) {
    const Empty = class extends SharedObject {};
    fill(Empty.prototype, members);
    const complete = answers[className] as ((Class: typeof SharedObject) => unknown) | undefined;
    answers[className] = complete?.(Empty) ?? Empty;
  }
  fill(module, native, answers);
  return module;
};

const found: Record<string, EventEmitter | undefined> = {};
const findModule = (name: string) => (found[name] ??= makeModule(name));

export const emitExpo = (module: string, event: string, ...words: unknown[]) =>
  findModule(module)?.emit(event, ...words);

export const makeId = () =>
  "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx".replace(/x/g, () => Math.floor(Math.random() * 16).toString(16));

Object.assign(globalThis, {
  expo: {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy({}, { get: (_, name) => (typeof name === "string" ? findModule(name) : undefined) }),
    uuidv4: makeId,
    uuidv5: makeId,
    reloadAppAsync: async () => undefined,
    getViewConfig: (name: string) => {
      const view = outside.natives.expo[name];
      if (!view) return null;
      const event = (one: string) => [`top${one.replace(/^on/, "")}`, { registrationName: one }];
      return {
        validAttributes: Object.fromEntries([...view.props, ...view.events].map((one) => [one, true])),
        directEventTypes: Object.fromEntries(view.events.map(event)),
      };
    },
  },
});
