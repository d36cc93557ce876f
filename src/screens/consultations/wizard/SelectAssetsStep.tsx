/*
 * Draws one photo picker for each entry of photoSections, in that order. The entry's `list` names
 * both the draft field that a picker reads and the one it writes, so a change to the floor plans
 * sends just { floorPlanPhotos: [...] } and leaves the others alone.
 */
import { ScrollView } from "react-native";
import { look } from "../shared/look";
import { AssetsSection } from "./AssetsSection";
import { type DraftPhotos, photoSections } from "./photoSections";

type SelectAssetsStepProps = { photos: DraftPhotos; onChange: (changed: Partial<DraftPhotos>) => void };

export function SelectAssetsStep({ photos, onChange }: SelectAssetsStepProps) {
  return (
    <ScrollView
      role="group"
      aria-label="Add photos step. Space photos, floor plan, and inspiration."
      contentContainerStyle={look.page}
    >
      {photoSections.map(({ id, list, title, subtitle, isRequired }) => (
        <AssetsSection
          key={id}
          {...{ title, subtitle, isRequired }}
          photoSection={id}
          assets={photos[list]}
          onChangeAssets={(assets) => onChange({ [list]: assets })}
        />
      ))}
    </ScrollView>
  );
}
