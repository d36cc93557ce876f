import { Thumbnail } from "@/components/pictures/thumbnail";
import { createStyles, image } from "@/theme/createStyles";

const TRANSITION_DURATION = 190;
export const CARD_RADIUS = 16;
/** Around a card of the grid. */
export const CARD_MARGIN = 6;
/** At both sides of the grid. */
export const GRID_MARGIN = 10;
export const PINNED_CARD_WIDTH = 130;

/** The picture that a project was made from. The middle size takes a fifth of the full one's time to load and decode. */
export const CardPicture = ({ imageId, blurhash }: { imageId?: string; blurhash?: string }) => (
  <Thumbnail
    source={imageId}
    size="mid"
    blurhash={blurhash}
    transition={TRANSITION_DURATION}
    style={styles.picture}
  />
);

const styles = createStyles(() => ({
  picture: image({
    width: "100%",
    aspectRatio: 1.5,
    borderRadius: CARD_RADIUS,
  }),
}));
