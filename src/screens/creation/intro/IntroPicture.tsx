import { View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { useFittedPicture } from "@/components/pictures/useFittedPicture";
import { createStyles, image, view } from "@/theme/createStyles";

type IntroPictureProps = {
  source: string | number | undefined;
  /** Width over height, until the picture has loaded. */
  aspectRatio: number;
  accessibilityLabel?: string;
};

/** As large as the free room allows, whole, with its own corners rounded. */
export function IntroPicture({ aspectRatio, ...picture }: IntroPictureProps) {
  const { box, onLayout, onLoad } = useFittedPicture({ width: aspectRatio, height: 1 });
  return (
    <View onLayout={onLayout} style={styles.area}>
      <Picture {...picture} contentFit="contain" onLoad={onLoad} style={[styles.picture, box]} />
    </View>
  );
}

const styles = createStyles((theme) => ({
  area: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
  picture: image({
    position: "absolute",
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.gray[100],
  }),
}));
