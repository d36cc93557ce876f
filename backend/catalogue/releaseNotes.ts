/**
 * Holds the release notes as plain data, newest first, with Markdown in `text` and UTC times in
 * `date`. The product can be told only from the start of `version`, and its case varies between
 * "Mobile" and "mobile", so a comparison has to ignore case. `picture` is optional, and a reader
 * must cope without it.
 */
type Note = { id: string; version: string; date: string; text: string; picture?: string; likes: number };

// "web" notes belong to another product of the same service.
export const releaseNotes: Note[] = [
  {
    id: "release-3",
    version: "Mobile 1.0.0",
    likes: 214,
    date: "2026-01-12T08:00:00.000Z",
    text: "## Change one area\n\nCircle anything in your picture and say what it should become. The rest stays as it is.\n\n- Draw with the **lasso** or the **rectangle**\n- Saved pictures no longer come out sideways",
    picture: "scene_living_room_style_coastal",
  },
  {
    id: "release-web",
    version: "Web 4.2.0",
    likes: 12,
    date: "2026-01-08T08:00:00.000Z",
    text: "## Wider canvas\n\nThe canvas now fills large screens.",
  },
  {
    id: "release-2",
    version: "Mobile 0.9.0",
    likes: 97,
    date: "2025-12-02T08:00:00.000Z",
    text: "## Materials in your words\n\nType `@` in a prompt to name a material from the library.",
    picture: "scene_kitchen_style_modern",
  },
  {
    id: "release-1",
    version: "mobile 0.8.0",
    likes: 41,
    date: "2025-11-04T08:00:00.000Z",
    text: "## Saved images\n\nEverything you save now has its own place in the project.",
  },
];
