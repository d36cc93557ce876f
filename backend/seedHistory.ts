// Gives a seeded project what only the older workspaces show: renders in groups, with their colour tones and their
// messages, and style ideas.
import { exteriorColorTones, interiorColorTones } from "./catalogue/colorTones";
import { spaceCatalogue } from "./catalogue/spaces";
import { stylesOfSide } from "./catalogue/styles";
import type { Ask } from "./http";
import { openingMessages, renderMessages } from "./stores/projectFeed";
import { sideOf, type StoredProject } from "./stores/projects";
import { addStyleIdeas } from "./styleIdeas";

const BETWEEN_RENDERS = 47 * 60_000;

/** The oldest result is upscaled. With "sketch" the project is one of that mode, with its description. */
export function seedHistory(c: Ask, stored: StoredProject, kind: true | "sketch") {
  const side = sideOf(stored);
  const tones = (side === "interior" ? interiorColorTones : exteriorColorTones).slice(1);
  const { input, outputs, updated_at } = stored.project;
  const timeOf = (age: number) => new Date(Date.parse(updated_at) - age * BETWEEN_RENDERS).toISOString();

  stored.legacyInput.roomId = spaceCatalogue.rooms.find(({ name }) => name === input.room_type)?.id;
  stored.messages = openingMessages(stored.project, timeOf(outputs.length));
  for (const [age, output] of [...outputs.entries()].reverse()) {
    const style = stylesOfSide(side).find(({ id }) => id === output.transformation?.style_id);
    const tone = tones[age % tones.length]!;
    Object.assign(output, { created_at: timeOf(age), is_upscaled: age > 0 && age === outputs.length - 1 });
    stored.renderChoices.set(output.transformation_id, { colorToneId: tone.id });
    const step = `Rendering in Style: ${style?.name ?? "Custom"}, Color Tone: ${tone.name}`;
    stored.messages.push(...renderMessages([output], step));
  }

  if (kind === "sketch") {
    stored.project.mode = "renovateSketch";
    stored.legacyInput.guidance = "A bright living room with a deep sofa and a large window";
  } else if (outputs.length) addStyleIdeas(c, stored);
}
