/*
 * Draws a picture as wide as its parent; the fixed ratio derives the height from that width, so
 * the card's size doesn't wait for the image.
 */
import { Picture, type PictureProps } from "@/components/pictures/Picture";
import { createStyles, image } from "@/theme/createStyles";

/** The square picture of a card in the grid. */
export function SquarePicture({ source }: Pick<PictureProps, "source">) {
  return <Picture source={source} size="mediumpreview" transition={150} style={styles.picture} />;
}

const styles = createStyles((theme) => ({
  picture: image({
    width: "100%",
    aspectRatio: 1,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.gray[100],
  }),
}));
