// The before-and-after stories of the older home.
import { service } from "./clients";
import { keepGood, keepGoodParts, oneOf, optional, type Shape } from "./shape";

export type StoryContent = {
  /** What a like is stored under. */
  content_id: string;
  content: {
    after_image: string;
    before_image?: string;
    style?: string;
    after_image_description?: string;
    before_image_description?: string;
  };
};

/**
 * The check in `playable` does not cover `created_at`, so a bad one costs no story.
 */
export type StoryEntry = { content_id: string; created_at?: string; content: StoryContent };

export type StoryGroup = { id: string | number; name: string; preview_image?: string; stories: StoryEntry[] };

export type HomeSwimlane = { title?: string; data: StoryGroup[] };

const id = oneOf("text", "number");
const text = optional("text");

/**
 * Of the texts only `after_image` must be there; the others may be null or missing. A story
 * without it is taken out of its group.
 */
const playable: Shape = {
  content_id: id,
  content: {
    content_id: id,
    content: {
      after_image: "text",
      before_image: text,
      style: text,
      after_image_description: text,
      before_image_description: text,
    },
  },
};

/**
 * With `keepGood` a group whose stories are all unreadable would itself be unfit; this way it
 * stays, with an empty list.
 */
const group: Shape = { id, name: "text", preview_image: text, stories: keepGoodParts(playable) };

/** Leaves out a group that has no story to show. */
export async function getMainSwimlane(): Promise<HomeSwimlane> {
  const { data: swimlane } = await service.get<HomeSwimlane>("home/main_swimlane", {
    expect: { title: text, data: keepGood(group) },
  });
  // Makes a new array, for which `sentLength` gives the filtered length. Groups without stories
  // may leave it empty, which is no failure.
  return { ...swimlane, data: swimlane.data.filter(({ stories }) => stories.length > 0) };
}
