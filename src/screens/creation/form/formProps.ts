import type { UploadImageArgs } from "@/store/workspace/uploadImageThunk";

export type FormPhoto = { uri: string; width?: number; height?: number };

export type FormProps = {
  photo: FormPhoto | undefined;
  askForImage: () => void;
  /** The form is complete. With a style, the first render is in that one. */
  onCreate: (args: UploadImageArgs, customStyle?: string) => void;
};

export const aspectRatioOf = (photo: FormPhoto | undefined) =>
  photo?.width && photo.height ? photo.width / photo.height : 1;
