type OptionalKeys<T> = { [Key in keyof T]-?: undefined extends T[Key] ? Key : never }[keyof T];

/** The same record, but members that may be undefined may also be left out. */
export type LooseRecord<T> = Flat<
  { [Key in Exclude<keyof T, OptionalKeys<T>>]: T[Key] } & { [Key in OptionalKeys<T>]?: T[Key] }
>;

type Flat<T> = { [Key in keyof T]: T[Key] };
