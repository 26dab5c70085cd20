/** A test that fails half-way leaves its clock to nobody. */
beforeEach(() => jest.useRealTimers());
