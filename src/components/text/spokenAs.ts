const urgency = { alert: "assertive", status: "polite", log: "polite" } as const;

/** For a view whose content is spoken when it comes or changes. A browser knows that by the role, Android does not. */
export const spokenAs = (role: keyof typeof urgency) => ({ role, "aria-live": urgency[role] });

/** The same for a text, of which React Native translates neither. */
export const liveRegionOf = (role?: string, live?: "polite" | "assertive" | "off") =>
  live === "off" ? "none" : (live ?? urgency[role as keyof typeof urgency]);
