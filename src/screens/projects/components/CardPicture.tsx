import { Thumbnail } from "@/components/pictures/thumbnail";
import { isTablet } from "@/core/constants";
import { createStyles, image } from "@/theme/createStyles";

const TRANSITION_DURATION = 190;
const ASPECT_RATIO_PHONE = 1.5;
const ASPECT_RATIO_IPAD = 1.7;
export const CARD_RADIUS = 16;
/** Around a card of the grid. */
export const CARD_MARGIN = 6;
/** At both sides of the grid. */
export const GRID_MARGIN = 10;
export const PINNED_CARD_WIDTH = 130;

const aspectRatio = isTablet ? ASPECT_RATIO_IPAD : ASPECT_RATIO_PHONE;

/** Half a phone's width has no more pixels than the middle size, which takes a fifth of the time to load and decode. */
const size = isTablet ? "public" : "mid";

/** The picture that a project was made from. */
export const CardPicture = ({ imageId, blurhash }: { imageId?: string; blurhash?: string }) => (
  <Thumbnail
    source={imageId}
    size={size}
    blurhash={blurhash}
    transition={TRANSITION_DURATION}
    style={styles.picture}
  />
);

const styles = createStyles(() => ({
  picture: image({
    width: "100%",
    aspectRatio,
    borderRadius: CARD_RADIUS,
  }),
}));
