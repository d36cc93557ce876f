// The assistant writes a project's guidance, completes what the user has begun, and describes a result.
import { Hono } from "hono";
import { exteriorStyles, interiorStyles } from "../catalogue/styles";
import { optionalText, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { describeScene } from "../pictures/describe";
import { ownProject, pictureById } from "../projectAccess";
import { projectsOf } from "../stores/projects";

export const guidanceRoutes = new Hono<BackendEnv>();

const ideas = {
  interior: [
    ["A calm Japandi room", "pale oak, linen and a few handmade ceramics"],
    ["A warm Mid-Century room", "walnut furniture, brass lamps and one bold print"],
    ["A relaxed Bohemian room", "layered rugs, rattan and plenty of plants"],
  ],
  exterior: [
    ["A Mediterranean look", "warm render, clay tiles and lavender along the path"],
    ["A crisp Modern look", "cedar cladding, black frames and tall grasses"],
    ["A welcoming Craftsman look", "stone, stained timber and deep flower beds"],
  ],
} as const;

/**
 * Shared by all accounts and kept in memory, so the ideas begin again with the first after a
 * restart.
 */
let turn = 0;

guidanceRoutes.post("/copilot/guidanceAutoComplete", async (c) => {
  const body = await readJson(c);
  const { project } = ownProject(c, body.project_id);
  // Goes by the start of the mode, so longer modes with that beginning count as exterior too. Any
  // other mode gets the interior ideas.
  const choices = ideas[project.mode.startsWith("renovateExterior") ? "exterior" : "interior"];
  // Goes round the list: at turn 4 with 3 choices, 4 % 3 is 1, the second idea. The index is
  // always within the list, so the `!` holds.
  const [opening, details] = choices[turn++ % choices.length]!;
  // Takes off closing punctuation and spaces so that the sentence can go on: "Make it cosy. "
  // becomes "Make it cosy, with pale oak...". If nothing is left, the idea's own opening is used.
  const begun = optionalText(body.user_input)?.replace(/[.,!\s]+$/, "");
  // Looks for "dim" as a whole word, so "dimensions" does not add the wish for daylight.
  const light = /\bdim\b/.test(optionalText(body.image_description) ?? "") ? ", and much more daylight" : "";
  return c.json({ guidance: `${begun || opening}, with ${details}${light}.` });
});

guidanceRoutes.post("/copilot/renovation/details", async (c) => {
  const { image_id } = await readJson(c);
  // Gathers the results of the account's own projects, each with the name of its space, because a
  // result alone does not say which room it shows. An id from elsewhere is a 404.
  const results = projectsOf(signedIn(c).uid).flatMap(({ input, outputs }) =>
    outputs.map((output) => ({ ...output, space: input.room_type || input.exterior_type || "Space" })),
  );
  const result = results.find(({ asset }) => asset.asset_id === image_id) ?? refuse(404, "No such result");
  const style = [...interiorStyles, ...exteriorStyles].find(
    ({ id }) => id === result.transformation?.style_id,
  );
  // Stand for a picture left as it was when the style is unknown or has no grade. They pass none
  // of the thresholds below, so such a result reads as cool, muted and soft.
  const { warmth = 0, saturation = 1, contrast = 1 } = style?.grade ?? {};
  // The headings and bullets are Markdown, joined by line breaks at the end. The description needs
  // the picture itself, so it is loaded by the id already matched to a result of this account.
  const lines = [
    `## ${style?.name ?? "Restyled"} ${result.space}`,
    await describeScene(await pictureById(image_id), result.space),
    "### What changed",
    `- **Light:** ${warmth > 0.03 ? "warmer, as in the late afternoon" : "cool and even, as at noon"}`,
    `- **Colors:** ${saturation > 1 ? "richer, with a few bold accents" : "muted, so that materials lead"}`,
    `- **Lines:** ${contrast > 1.1 ? "crisp edges and clear contrasts" : "soft shapes that blend together"}`,
    "### What stayed",
    "- The walls, windows and doors are where they were",
  ];
  return c.json({ renovation_details: lines.join("\n") });
});
