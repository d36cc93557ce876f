/**
 * Gives every field of a reducer's draft its start value, but for those that stay. A reset that names what stays also
 * clears a field that is added later.
 */
export function resetExcept<State extends object>(
  state: State,
  initial: State,
  staying: readonly (keyof State)[],
) {
  const fields = new Set([...Object.keys(state), ...Object.keys(initial)] as (keyof State)[]);
  for (const field of fields) if (!staying.includes(field)) state[field] = copyOf(initial[field]);
}

/** Start values are frozen, and the reducer may go on to change what was reset. */
const copyOf = <Value>(value: Value): Value =>
  typeof value === "object" ? (JSON.parse(JSON.stringify(value)) as Value) : value;
