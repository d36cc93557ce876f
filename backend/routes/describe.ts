// Spaces from a written description, and other people's descriptions to start from.
import { Hono } from "hono";
import { wait } from "../faultGate";
import { type BackendEnv, optionalText, readJson, requireText, signedIn } from "../http";
import { ideaBehind, ideaOf, imagine } from "../pictures/imagine";
import { storeReference } from "../pictures/incoming";
import { pictureUrl } from "../pictures/pictureUrl";
import { renderId } from "../pictures/scenes";
import { jobMsOf } from "../renderJobs";
import { byAccount } from "../stores/accountDeletion";

export const describeRoutes = new Hono<BackendEnv>();

/**
 * The position in this list becomes part of the sample's id, from `sample_0` to `sample_8`, so
 * reordering the list changes which id belongs to which prompt.
 */
const samples = [
  "A calm Japandi bedroom with a low bed and soft morning light",
  "Industrial kitchen with dark cabinets and a long island",
  "Bohemian living room full of plants and warm colors",
  "An Art Deco bathroom that feels like a grand hotel",
  "Scandinavian dining room for long Sunday lunches",
  "Mediterranean garden with a shaded terrace",
  "Mid-Century living room around a generous sofa",
  "Modern Farmhouse facade with a welcoming entrance",
  "A Coastal living room in sand and sea colors",
];

describeRoutes.get("/createMode/sampleImages", (c) =>
  c.json({
    sampleImages: samples.map((prompt, place) => {
      // The last argument is the turn, held at 0 here, whereas creating pictures passes a growing
      // one.
      const { scene, style } = ideaOf(prompt, undefined, 0);
      return { id: `sample_${place}`, image: pictureUrl(c, renderId(scene, style.id)), prompt };
    }),
  }),
);

const PICTURES_EACH = 2;
/** How many pictures an account has had, so that asking again gives others. */
const turns = byAccount<number>();

describeRoutes.post("/describeMode/create", async (c) => {
  const { uid } = signedIn(c);
  const body = await readJson(c);
  const prompt = requireText(body.prompt, "prompt");
  const selected = optionalText(body.selected_image);
  // The chosen picture is resolved to its id first, because the idea is looked up by id. A picture
  // with no known idea leaves `model` undefined, and the prompt is used.
  const model = selected && ideaBehind((await storeReference(selected)).id);
  // A chosen picture replaces the prompt's words entirely; the two are not mixed.
  const words = model ? `${model.style.name} ${model.scene.name}` : prompt;
  // There is no await between reading and raising the count, so two requests at once get different
  // turns: the first uses 0 and 1, the next 2 and 3.
  const first = turns.get(uid) ?? 0;
  turns.set(uid, first + PICTURES_EACH);
  const pictures = Array.from({ length: PICTURES_EACH }, (_, place) =>
    imagine(ideaOf(words, optionalText(body.style_id), first + place), first + place),
  );
  // Drawing and waiting run side by side, so the answer takes the longer of the two, not their
  // sum. The wait is half of the account's render time.
  const [made] = await Promise.all([Promise.all(pictures), wait(jobMsOf(uid) / 2)]);
  return c.json({ generatedImages: made.map(({ id }) => ({ id, image: id })) });
});
