import { service } from "./clients";
import { appendFile } from "./filePart";
import { optional } from "./shape";
import { appendFields } from "./toolPicture";

type AreaRedesign = {
  /** A web address, or a picture of this device. */
  picture: string;
  /** White over the area. */
  mask: string;
  bounds?: { x: number; y: number; width: number; height: number };
  input: string;
  /** The screen that led to the tool. */
  from?: string;
};

/** The addresses of the redesigned pictures. */
export async function redesignArea({ picture, mask, bounds, input, from }: AreaRedesign) {
  const form = new FormData();
  // The service knows the part by this name, although it holds a PNG.
  await appendFile(form, "transform_mask", mask, "mask.jpg");
  appendFields(form, { input, from });
  if (picture.startsWith("http")) form.append("image_url", picture);
  else await appendFile(form, "image", picture, "image.jpg");
  appendFields(form, { bounds: bounds && JSON.stringify(bounds), num_outputs: 1 });
  const { data } = await service.post<{ results?: { uri: string }[] }>("tools/transform", form, {
    expect: { results: optional([{ uri: "text" }]) },
  });
  return data.results?.map(({ uri }) => uri) ?? [];
}
