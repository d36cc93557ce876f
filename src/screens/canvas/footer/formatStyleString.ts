const longest = 10;

/** A name short enough for a pill. */
export const formatStyleString = (name: string) =>
  name.length > longest ? `${name.slice(0, longest)}...` : name;
