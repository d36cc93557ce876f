/** Ids that came from outside may name files and parts of addresses only when they hold nothing but these. */
export const isPlainId = (id: string) => /^[\w-]+$/.test(id);
