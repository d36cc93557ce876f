// Choosing from the catalogues, for both copies of the open project.
import type { DynamicStyleSection, Style } from "@/core/api/projectTypes";
import { isExterior } from "@/core/utils/isExterior";

export const catalogueByMode = <Catalogue>(
  mode: string | undefined,
  { interior, exterior }: { interior: Catalogue; exterior: Catalogue },
): Catalogue => (isExterior(mode) ? exterior : interior);

/** Styles made of a picture are found by id but not offered. */
export const offeredStyles = (styles: Style[] | undefined) =>
  styles?.filter((style) => style.type !== "image");

type PopulatedStyleSection = DynamicStyleSection & { styles: Style[] };

export const populateSections = (
  sections: DynamicStyleSection[] | undefined,
  stylesBySection: Record<string, Style[]> | undefined,
): PopulatedStyleSection[] =>
  stylesBySection
    ? (sections ?? []).map((section) => ({ ...section, styles: stylesBySection[section.id] ?? [] }))
    : [];
