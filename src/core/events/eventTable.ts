/**
 * A table of event names: each constant stands for the text "Table.CONSTANT".
 * What an event carries is declared in `Events`, beside it.
 */
export function eventTable<const Table extends string, const Name extends string>(
  table: Table,
  names: readonly Name[],
) {
  return Object.fromEntries(names.map((name) => [name, `${table}.${name}`])) as {
    readonly [Key in Name]: `${Table}.${Key}`;
  };
}
