/*
 * Draws a virtual staging project as a bare picture that hands the whole project to its parent on
 * a press.
 */
import { Press } from "@/components/buttons/Press";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";
import { CARD_MARGIN, CARD_RADIUS, CardPicture } from "./CardPicture";

type StagingCardProps = {
  project: VirtualStagingProject;
  onPress: (project: VirtualStagingProject) => void;
};

/**
 * Without an input asset the picture gets no id, and no blurhash stands in for it.
 */
export const VirtualStagingCard = ({ project, onPress }: StagingCardProps) => (
  <Press
    accessibilityLabel="Virtual staging project"
    activeScale={0.98}
    onPress={() => onPress(project)}
    style={{ margin: CARD_MARGIN, borderRadius: CARD_RADIUS }}
  >
    <CardPicture imageId={project.input_asset?.asset_id} />
  </Press>
);
