import { ImageManipulator, type ImageManipulatorContext, type SaveOptions } from "expo-image-manipulator";

/** Writes a local picture anew, after `change` if there is one. The new file is the caller's to remove. */
export async function rewritePicture(
  uri: string,
  options: SaveOptions,
  change?: (context: ImageManipulatorContext) => void,
) {
  const context = ImageManipulator.manipulate(uri);
  change?.(context);
  const image = await context.renderAsync();
  const file = await image.saveAsync(options);
  context.release();
  image.release();
  return file;
}
