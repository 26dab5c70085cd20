/*
 * Pins down the behaviour of the ordered map and set that callers can rely on: order, lookup,
 * editing, sorting and what happens with repeats. Most map tests start from the shared `friends`,
 * which stays usable because each operation returns a new map. The copy-on-write test uses a
 * separate Immer instance to show that a map also works as a draft.
 */
import { Immer } from "immer";
import { OrderedMap } from "./OrderedMap";
import { OrderedSet } from "./OrderedSet";

/**
 * The keys are deliberately not ascending: a plain record lists 2, 5, 7, so a result that took its
 * order from the record would fail.
 */
const friends = OrderedMap([
  [7, { name: "Ada", score: 3 }],
  [2, { name: "Ben", score: 5 }],
  [5, { name: "Cem", score: 5 }],
]);

it("keeps the order of the first appearance and the value of the last", () => {
  const map = OrderedMap([
    [1, "a"],
    [2, "b"],
    [1, "c"],
  ]);
  expect(map.toArray()).toEqual([
    [1, "c"],
    [2, "b"],
  ]);
  expect(map.set(1, "d").set(3, "e").toArray()).toEqual([
    [1, "d"],
    [2, "b"],
    [3, "e"],
  ]);
  // The two `set` calls above returned new maps, so this one still has its old value.
  expect(map.get(1)).toBe("c");
  expect(
    map
      .merge(
        OrderedMap([
          [2, "x"],
          [0, "y"],
        ]),
      )
      .keys(),
  ).toEqual([1, 2, 0]);
});

it("finds nothing under an empty key, a key of another type or an inherited name", () => {
  const map = OrderedMap<string | number, string>([
    [0, "zero"],
    ["", "empty"],
    [1, "one"],
  ]);
  // The entries under 0 and "" exist, yet `get` treats such keys as no key. "constructor" is
  // inherited by every plain record and must not count as an entry.
  expect([map.get(0), map.get(""), map.get(null), map.get("constructor")]).toEqual(Array(4).fill(undefined));
  // `has` compares keys with their type, so "1" is not 1. `get` looks in the record, whose keys
  // are texts, and finds the value either way.
  expect([map.has(null), map.has("1"), map.has(1)]).toEqual([false, false, true]);
  expect(map.get("1")).toBe("one");
});

it("reads and edits a field of a value", () => {
  const rooms = OrderedMap([["r", { users: friends, title: null }]]);
  expect(friends.getIn([7, "name"])).toBe("Ada");
  expect(friends.getIn([9, "name"], "nobody")).toBe("nobody");
  expect(rooms.getIn(["r", "title"], "untitled")).toBe("untitled");
  expect(rooms.getIn(["r", "users", 2, "name"])).toBe("Ben");
  // The title is null and not a map, so the inner path ends in the fallback.
  expect(rooms.getIn(["r", "title", 2, "name"], "none")).toBe("none");
  // Paths have two or four parts. With three, the result is undefined and the fallback is not
  // used.
  expect(rooms.getIn(["r", "users", 2], "none")).toBeUndefined();

  expect(friends.setIn([2, "score"], 6).get(2)).toEqual({ name: "Ben", score: 6 });
  // There is no record 4, so the updater receives undefined, starts at 10 and returns 11. The new
  // record has just this field, and its key goes to the end.
  const raised = friends.updateIn([4, "score"], (score = 10) => score + 1);
  expect(raised.keys()).toEqual([7, 2, 5, 4]);
  expect(raised.get(4)).toEqual({ score: 11 });
});

it("sorts so that equals keep their order", () => {
  expect(friends.sortBy(({ score }) => -score).keys()).toEqual([2, 5, 7]);
  expect(friends.sort((a, b) => b.name.localeCompare(a.name)).keys()).toEqual([5, 2, 7]);
  expect(
    friends
      .orderBy([
        [({ score }) => score, "desc"],
        [({ name }) => name, "desc"],
      ])
      .keys(),
  ).toEqual([5, 2, 7]);
  // A missing score comes last in ascending order, after 3 and 5.
  const unrated = friends.setIn([2, "score"], undefined as never);
  expect(unrated.orderBy([[({ score }) => score, "asc"]]).keys()).toEqual([7, 5, 2]);
});

it("picks by value", () => {
  // Ben and Cem both have 5: `maxBy` takes the later one, `find` the earlier one.
  expect(friends.maxBy(({ score }) => score)?.name).toBe("Cem");
  expect(OrderedMap<number, number>().maxBy((n) => n)).toBeUndefined();
  expect(friends.find(({ score }) => score === 5)?.name).toBe("Ben");
  expect(friends.filter(({ score }) => score < 5).byId).toEqual({ 7: { name: "Ada", score: 3 } });
  expect(friends.deleteAll([7, 5]).values()).toEqual([{ name: "Ben", score: 5 }]);
  expect([friends.take(2).count(), friends.take(9).count()]).toEqual([2, 3]);
  expect(friends.delete(9).keys()).toEqual(friends.keys());
});

it("can be edited copy-on-write, and read while it is edited", () => {
  const before = { friends };
  const after = new Immer().produce(before, (draft) => {
    draft.friends.byId[7]!.score = 9;
    // The new score must be visible in the draft at once: reading 9 deletes key 5, while the old 3
    // would delete key 7.
    draft.friends = draft.friends.delete(draft.friends.first()!.score === 9 ? 5 : 7);
  });
  expect(after.friends.toArray()).toEqual([
    [7, { name: "Ada", score: 9 }],
    [2, { name: "Ben", score: 5 }],
  ]);
  // A record that was not edited is shared by both versions and not copied.
  expect(after.friends.get(2)).toBe(friends.get(2));
  expect(friends.get(7)!.score).toBe(3);
});

it("a set drops repeats only when it changes", () => {
  const twice = OrderedSet(["a", "a"]);
  expect(twice.count()).toBe(2);
  expect(twice.add("b").toArray()).toEqual(["a", "b"]);
  expect(twice.add("b").subtract(["a"]).valueSeq().toArray()).toEqual(["b"]);
  expect(twice.delete("a").first()).toBeUndefined();
  expect([twice.has("a"), twice.clear().contains("a")]).toEqual([true, false]);
});
