/** The library's tabs. Their ids are also the `source` of its analytics events. */
export const InspoLibModalTabs = {
  Upload: "upload",
  Styles: "styles",
  Community: "community",
  Materials: "materials",
} as const;

export type InspoLibModalTabs = (typeof InspoLibModalTabs)[keyof typeof InspoLibModalTabs];
