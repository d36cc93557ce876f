import { SaveFormat } from "expo-image-manipulator";
import { localFiles } from "./files";
import { measurePicture, withLocalImage } from "./pictures";
import { rewritePicture } from "./rewritePicture";

/** Lends `task` the picture as a JPEG file whose longer side is at most `maxSide` pixels, and removes that afterwards. */
export const withSmallJpeg = <Result>(
  reference: string,
  maxSide: number,
  task: (uri: string) => Promise<Result>,
) =>
  withLocalImage(reference, async (original) => {
    const { width, height } = await measurePicture(original);
    const { uri } = await rewritePicture(original, { format: SaveFormat.JPEG, compress: 0.8 }, (context) => {
      if (Math.max(width, height) > maxSide)
        context.resize(width > height ? { width: maxSide } : { height: maxSide });
    });
    return task(uri).finally(() => localFiles.remove(uri));
  });
