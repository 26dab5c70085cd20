/**
 * Finds the rows of a long table by a key, without a look at all of them. Only for tables whose rows are never
 * removed, and never change their key.
 */
export const rowsBy = <Row extends object>(getKey: (row: Row) => number | null) => {
  const tables = new WeakMap<readonly Row[], { taken: number; rows: Map<number | null, Row[]> }>();

  return (table: readonly Row[], key: number): readonly Row[] => {
    let index = tables.get(table);
    if (!index) tables.set(table, (index = { taken: 0, rows: new Map() }));
    for (; index.taken < table.length; index.taken++) {
      const row = table[index.taken]!;
      const place = index.rows.get(getKey(row));
      if (place) place.push(row);
      else index.rows.set(getKey(row), [row]);
    }
    return index.rows.get(key) ?? [];
  };
};
