/*
 * Checks when a monitor writes a record and what it counts. `watch` starts a monitor in state A
 * and collects its records, so the first one is there before a test changes anything. The tests
 * then feed it lists of active states and compare messages, transitions and visits.
 */
import type { StateLogRecord } from "./machineLog";
import { startMonitor } from "./startMonitor";

const watch = (options: { resetStates?: string[] } = {}) => {
  const records: StateLogRecord[] = [];
  const monitor = startMonitor({
    log: (record) => records.push(record),
    name: "MONITOR",
    roomId: 1,
    roomJoinType: 3,
    startingState: "A",
    sendingStates: ["A", "B", "C"],
    ...options,
  });
  return { monitor, records, messages: () => records.map(({ msg }) => msg) };
};

test("every state is logged when it is first entered, with all visits so far", () => {
  const { monitor, records, messages } = watch();
  // The first A changes nothing, because the monitor already started there; so A and B come to 2
  // visits and C to 1.
  for (const state of ["A", "B", "A", "B", "C"]) monitor.handleChange([state], { connectionId: 9 });
  expect(messages()).toEqual(["A", "B", "C"]);
  const [first, , last] = records;
  expect(first).toMatchObject({ action: "MONITOR", roomId: 1, info: { roomJoinType: 3, visits: { A: 1 } } });
  expect(Object.keys(first!.info.transitions as object)).toEqual(["A"]);
  expect(last).toMatchObject({ connectionId: 9, info: { visits: { A: 2, B: 2, C: 1 }, numResets: 0 } });
});

test("after a reset, states are logged again; a stopped monitor logs nothing", () => {
  const { monitor, records, messages } = watch({ resetStates: ["B"] });
  monitor.handleChange(["B"]);
  expect(Object.keys(records[1]!.info.transitions as object)).toEqual(["A", "B"]);
  monitor.handleChange(["A"]);
  monitor.stop();
  monitor.handleChange(["C"]);
  expect(messages()).toEqual(["A", "B", "A"]);
  // The record for B was sent before its reset was counted, so the count of 1 first shows in the
  // record for the second A.
  expect(records[2]!.info.numResets).toBe(1);
});
