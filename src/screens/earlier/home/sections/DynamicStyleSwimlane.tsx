import { useEffect, useEffectEvent } from "react";
import type { Style } from "@/core/api/projectTypes";
import { runHaptic } from "@/core/device/haptics";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { selectPopulatedDynamicStyleSections } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { EggSwimlane } from "../EggSwimlane";

/** One section of the catalogue's styles. Each of them starts a project. */
export function DynamicStyleSwimlane({ sectionIndex }: { sectionIndex: number }) {
  const section = useAppSelector(selectPopulatedDynamicStyleSections)[sectionIndex];
  const { onQuickActionPress } = useProjectFlow();
  const count = section?.styles.length ?? 0;
  const lane = { swimlane_type: section?.id };

  const reportView = useEffectEvent(() => trackEvent("swimlane_viewed", lane, true));
  useEffect(() => {
    if (count > 0) reportView();
  }, [count]);

  if (!section || !count || section.disabled) return null;
  const { styles: data, uploadInstructions } = section;
  const title = section.name || "Try These Kitchen Looks";

  const startWith = ({ id }: Style) => {
    trackEvent("swimlane_clicked", { styleId: id, ...lane }, true);
    onQuickActionPress(
      "renovate",
      "navigate",
      false,
      false,
      id,
      uploadInstructions || "Upload a Kitchen Photo",
    );
  };

  const seeAll = () => {
    trackEvent("swimlane_see_all_clicked", lane);
    runHaptic();
    navigate(routes.styleLooksScreen, { data, title, uploadInstructions });
  };

  return <EggSwimlane data={data} title={title} onItemPress={startWith} onSeeAllPress={seeAll} />;
}
