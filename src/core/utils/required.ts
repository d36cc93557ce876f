/** What an answer must hold: its absence ends the operation with this message. */
export function required<Value>(value: Value, message = "Something went wrong"): NonNullable<Value> {
  if (value === undefined || value === null || value === "") throw new Error(message);
  return value;
}
