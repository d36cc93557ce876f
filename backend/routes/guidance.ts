// The assistant writes a project's guidance, or completes what the user has begun.
import { Hono } from "hono";
import { optionalText, readJson, type BackendEnv } from "../http";
import { ownProject } from "../projectAccess";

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

let turn = 0;

guidanceRoutes.post("/copilot/guidanceAutoComplete", async (c) => {
  const body = await readJson(c);
  const { project } = ownProject(c, body.project_id);
  const choices = ideas[project.mode.startsWith("renovateExterior") ? "exterior" : "interior"];
  const [opening, details] = choices[turn++ % choices.length]!;
  const begun = optionalText(body.user_input)?.replace(/[.,!\s]+$/, "");
  const light = /\bdim\b/.test(optionalText(body.image_description) ?? "") ? ", and much more daylight" : "";
  return c.json({ guidance: `${begun || opening}, with ${details}${light}.` });
});
