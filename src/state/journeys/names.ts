/** Each name under itself: the states of a journey, or what it can be told. */
export const namesOf = <Name extends string>(...names: Name[]) =>
  Object.freeze(Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key });
