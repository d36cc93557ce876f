// Styles that the service thinks up for one project: each is a style of the catalogue, under a name of its own.
import { randomUUID } from "node:crypto";
import type { Style } from "@/core/api/projectTypes";
import { stylesOfSide } from "./catalogue/styles";
import type { Ask } from "./http";
import { pictureUrl } from "./pictures/pictureUrl";
import { renderId, scenes, showcaseOf, stylesOf } from "./pictures/scenes";
import { mentions } from "./pictures/wishes";
import { changeProject, sideOf, type StoredProject } from "./stores/projects";

const IDEAS_AT_A_TIME = 3;
const moods = ["Warm", "Airy", "Quiet", "Sunlit", "Refined", "Relaxed", "Soft"];

/** The first idea follows the project's guidance or the style chosen from the gallery; the others are new to it. */
export function addStyleIdeas(c: Ask, stored: StoredProject, galleryStyleId?: string) {
  const { input, customStyles = [] } = stored.project;
  const guidance = stored.legacyInput.guidance || undefined;
  const scene = scenes.find(({ id }) => id === input.user_asset.asset_id);
  const styles = scene ? stylesOf(scene) : stylesOfSide(sideOf(stored));
  const turn = stored.ideas.size % styles.length;
  const wished =
    styles.findLast(({ name }) => guidance && mentions(guidance, name)) ??
    styles.find(({ id }) => id === galleryStyleId);
  const bases = new Set([...(wished ? [wished] : []), ...styles.slice(turn), ...styles]);

  const ideas = [...bases].slice(0, IDEAS_AT_A_TIME).map((base): Style => {
    const id = `custom_${randomUUID()}`;
    const mood = moods[stored.ideas.size % moods.length];
    stored.ideas.set(id, { styleId: base.id, prompt: guidance && `${base.name}: ${guidance}` });
    const previewImage = pictureUrl(c, renderId(scene ?? showcaseOf(base), base.id), 300);
    return { id, name: `${mood} ${base.name}`, type: "custom", previewImage, isCustom: true };
  });
  changeProject(stored, { customStyles: [...ideas, ...customStyles] });
}

/** Keeps a style that was put into words among the project's own, and answers with its id. */
export function addWrittenStyle(c: Ask, stored: StoredProject, words: string) {
  const { input, customStyles = [] } = stored.project;
  const id = `custom_${randomUUID()}`;
  const base = stylesOfSide(sideOf(stored)).findLast(({ name }) => mentions(words, name));
  const preview = base ? renderId(showcaseOf(base), base.id) : input.user_asset.asset_id;
  const name = words.split(/ with |[,.]/)[0]!.slice(0, 40);
  stored.ideas.set(id, { prompt: words });
  const style: Style = {
    id,
    name,
    type: "custom",
    previewImage: pictureUrl(c, preview, 300),
    isCustom: true,
  };
  changeProject(stored, { customStyles: [style, ...customStyles] });
  return id;
}
