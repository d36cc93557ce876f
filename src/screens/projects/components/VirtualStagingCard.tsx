import { Press } from "@/components/Press";
import { Thumbnail } from "@/components/thumbnail";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";
import { createStyles, image, view } from "@/theme/createStyles";
import { CARD_ASPECT_RATIO, TRANSITION_DURATION } from "./MobileHomeScreenProjectCard";

type StagingCardProps = {
  project: VirtualStagingProject;
  onPress: (project: VirtualStagingProject) => void;
};

export const VirtualStagingCard = ({ project, onPress }: StagingCardProps) => (
  <Press
    accessibilityLabel="Virtual staging project"
    activeScale={0.98}
    onPress={() => onPress(project)}
    style={styles.card}
  >
    <Thumbnail
      source={project.input_asset?.asset_id}
      transition={TRANSITION_DURATION}
      style={styles.picture}
    />
  </Press>
);

const styles = createStyles((theme) => ({
  card: view({ borderRadius: theme.borderRadius.xl, overflow: "hidden" }),
  picture: image({ width: "100%", aspectRatio: CARD_ASPECT_RATIO }),
}));
