/*
 * Shows the pinned projects as a lane of narrow cards that scrolls sideways, with a thin line
 * below it. The projects and the pin handler come from the parent, and nothing is kept here.
 */
import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import type { Project } from "@/core/api/projectTypes";
import { counted } from "@/core/utils/text";
import { createStyles, view } from "@/theme/createStyles";
import { GRID_MARGIN } from "./CardPicture";
import { MobileHomeScreenProjectCard } from "./MobileHomeScreenProjectCard";

type PinnedProjectsRowProps = { projects: readonly Project[]; onPinPress: (projectId: string) => void };

export function PinnedProjectsRow({ projects, onPinPress }: PinnedProjectsRowProps) {
  // Without pins the line goes too, so nothing of the row is left above the list.
  if (!projects.length) return null;
  return (
    <View style={styles.row}>
      <CardLane
        items={projects}
        keyOf={({ project_id }) => project_id}
        label={`${counted(projects.length, "pinned project")}. Swipe horizontally to browse`}
        renderItem={(project) => (
          <MobileHomeScreenProjectCard project={project} onPinPress={onPinPress} isPinned horizontal />
        )}
      />
      <View style={styles.divider} />
    </View>
  );
}

/**
 * The negative margin makes the row 2 × 10 wider than its parent, and the dividing line widens
 * with it.
 */
const styles = createStyles((theme) => ({
  // The cards scroll to the window's edges, beyond the list's own margin.
  row: view({ marginHorizontal: -GRID_MARGIN }),
  divider: view({ height: 1, marginTop: theme.spacing.sm, backgroundColor: theme.colors.gray[200] }),
}));
