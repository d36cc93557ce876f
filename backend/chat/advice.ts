// What the local assistant knows, in Markdown: the first topic whose words a question holds is its answer.
import { colourNamedIn, mentions } from "../pictures/wishes";

/**
 * Order decides when a question fits several topics. One with both "paint" and "cost" gets the
 * advice on colors, as that row stands above the budget, and "help" in the first row outranks
 * everything below it. Put a new topic above those it should win over. The answers are template
 * strings, so their line breaks and any indentation reach the reader as Markdown.
 */
const topics: [words: string, answer: string][] = [
  [
    "how to use|what can you do|help",
    `I'm Olvo, and I help you decide how a space should look.

1. **Add a photo** with the plus button, one for each chat.
2. **Say what you want**, such as *"make it Japandi"*.
3. **Tap a suggestion** to see another look, and a picture to save it.

You can also ask me about colors, lighting, small rooms or budgets.`,
  ],
  [
    "color|colour|paint|palette",
    `### Choosing colors
Give 60% of the room to one quiet color, 30% to a second and 10% to an accent.

- **Little daylight:** cream, sand and terracotta
- **Plenty of sun:** soft white, sage and navy
- **For sleeping:** warm gray, olive and oak

Paint a sample and look at it in the morning and at night.`,
  ],
  [
    "light|lighting|lamp|dark",
    `### Light in three layers
- **Overall:** a dimmable ceiling light, around 2700 K
- **For tasks:** a lamp wherever you read, cook or work
- **For mood:** low lamps that wash a wall or a corner

A mirror opposite the window carries daylight deep into the room.`,
  ],
  [
    "small|tiny|narrow|storage",
    `### Making a small room feel larger
- Choose a few pieces **on legs**, so that the floor shows.
- Hang curtains **just under the ceiling**.
- Take storage **up the wall**, in the wall's own color.`,
  ],
  [
    "budget|cheap|cost|afford|price",
    `### The most change for the money
1. **Paint**, walls first and then doors and cabinets
2. **Lamps**, at least three to a room
3. **Textiles:** one large rug and long curtains

Keep a tenth of the budget for surprises.`,
  ],
  [
    "floor|flooring|rug|carpet",
    `### From the floor up
- **Oak** suits nearly every style and can be sanded again.
- **Tile** belongs wherever there is water.
- A **rug** should reach under the front legs of every seat.`,
  ],
];

/**
 * The fallback answer, which fits any question because it asks for the room or a photo instead of
 * advising on one.
 */
const howToStart = `A good redesign starts from three things:

- **What stays:** the floor, a sofa, a view
- **What happens there:** resting, working, hosting
- **How it should feel:** calm, warm or bold

Tell me which room it is, or add a photo of it.`;

/** Nothing for a wish, such as "paint it green", which a picture answers better. */
export const adviceOn = (question: string) =>
  colourNamedIn(question) ? undefined : topics.find(([words]) => mentions(question, words))?.[1];

/**
 * For callers that need a text in every case. Questions that name a colour end here too:
 * `adviceOn` gives undefined for "paint it green", so this returns the general start and not the
 * advice on colors. Call `adviceOn` itself where such a wish has to be told apart from a question
 * with an answer.
 */
export const adviceOrStart = (question: string) => adviceOn(question) ?? howToStart;
