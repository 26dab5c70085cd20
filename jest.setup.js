/** So that the fake timers of a test do not affect the next one. */
beforeEach(() => jest.useRealTimers());
