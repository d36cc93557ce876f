// What the community has written before the first visit: enough for three pages.
import { type Account, createAccount } from "../stores/accounts";
import { personOf } from "../stores/people";
import { findPicture, storePicture } from "../pictures/pictureStore";
import { addPost, newWriting, postCount } from "./posts";

/**
 * Each key becomes an account in `seedForum`, and the topics refer to writers by these keys.
 */
const names = {
  priya: "Priya Raman",
  owen: "Owen Gallagher",
  lucia: "Lucía Ortega",
  kenji: "Kenji Mori",
  hanna: "Hanna Voss",
  team: "Noor Haddad",
};

/**
 * Derived from `names`, so a topic or reply by an unknown key does not compile.
 */
type Writer = keyof typeof names;
type Reply = [by: Writer, text: string, picture?: string];
/**
 * "anonymous" is allowed for the topic only, never for a reply. The pictures are one text with
 * spaces between the names, and "" must be written out when there are none, because the replies
 * follow it.
 */
type Topic = [by: Writer | "anonymous", text: string, pictures: string, ...replies: Reply[]];

/** Newest first. Pictures are example rooms, named without their "scene_". */
const topics: Topic[] = [
  [
    "priya",
    "Our living room before, and two ideas for it. Japandi or Scandinavian? We cannot agree.",
    "living_room_original living_room_style_japandi living_room_style_scandinavian",
    ["owen", "Japandi. The darker wood will forgive you a lot more."],
    ["lucia", "Have you tried it a little warmer? Like this:", "living_room_style_mid_century"],
    ["team", "Try each with the same color tone. It makes them much easier to compare."],
  ],
  [
    "anonymous",
    "Is it mad to paint kitchen cabinets myself? The quote I got was more than the kitchen cost.",
    "",
    ["hanna", "Not mad, only slow. Degrease, sand, prime, and give each coat a full day."],
  ],
  ["owen", "Finally settled on the kitchen. The builders start on Monday.", "kitchen_style_industrial"],
  [
    "team",
    "Tip of the week: photograph a room from a corner, in daylight, with the lamps off.",
    "bedroom_original bedroom_style_modern",
    ["kenji", "This alone fixed my crooked windows. Thank you!"],
  ],
  [
    "lucia",
    "Would white walls be too bold in a street of brick houses?",
    "facade_style_exterior_mediterranean",
  ],
  [
    "kenji",
    "Four square metres of bathroom. What would you leave out?",
    "bathroom_style_japandi",
    ["priya", "The tub, unless you truly use it."],
    ["hanna", "Keep the tub and hang the cabinet on the wall. Seeing the floor makes the room."],
  ],
  ["hanna", "How do you choose a rug size? Front legs on it, or all four?", "", ["owen", "Front legs."]],
  ["priya", "The garden plan for spring. Less lawn, more to sit on.", "garden_style_exterior_modern"],
  [
    "anonymous",
    "Renting, so no paint and no drilling. What changed your bedroom most?",
    "bedroom_style_bohemian",
  ],
  [
    "owen",
    "From an empty room to somewhere we actually eat.",
    "dining_room_original dining_room_style_farmhouse",
    ["lucia", "Lovely. How high did you hang the lamp?"],
    ["owen", "75 cm above the table."],
  ],
  ["lucia", "Brass taps: do they age well, or will I regret them?", "bathroom_style_art_deco"],
  ["kenji", "Oak or walnut for a room that faces north?", "", ["team", "Oak. Walnut swallows cold light."]],
  ["hanna", "I did not expect to like this one, and now I want nothing else.", "living_room_style_art_deco"],
  ["priya", "Open shelves in a kitchen: be honest about the dust.", "kitchen_style_scandinavian"],
  ["team", "Show us your house fronts! Here is one to begin with.", "facade_style_exterior_craftsman"],
  ["owen", "How much did you keep aside for surprises?", "", ["hanna", "A fifth, and we needed it all."]],
  ["lucia", "A calmer bedroom, with half the furniture.", "bedroom_style_japandi"],
  ["kenji", "Coastal, 600 km from the nearest coast.", "living_room_style_coastal"],
  [
    "hanna",
    "Does gravel stay where you put it? Asking for my lawnmower.",
    "garden_style_exterior_mediterranean",
  ],
  ["team", "Welcome, everybody. Ask anything, show what you are working on, and be kind.", ""],
];

const HOUR = 60 * 60 * 1000;

/**
 * Splitting "" gives one empty name, which is dropped here; otherwise a topic without pictures
 * would ask for one called "scene_".
 */
const pictureIds = (short = "") => short.split(" ").flatMap((name) => (name ? `scene_${name}` : []));

/** The moderator may delete any post, and has liked every other one. */
export function seedForum(moderator: Account) {
  personOf(moderator).record.community_role = "admin";
  // The accounts must exist before the topics are added, since posts, likes and comments all refer
  // to their uids. `Object.fromEntries` forgets the keys, hence the cast.
  const writers = Object.fromEntries(
    Object.entries(names).map(([key, displayName]) => [
      key,
      createAccount({ displayName, isAnonymous: false }),
    ]),
  ) as Record<Writer, Account>;
  personOf(writers.team).record.community_role = "team_member";
  const readerIds = Object.values(writers).map(({ uid }) => uid);

  topics.forEach(([by, text, pictures, ...replies], position) => {
    // The exponent above 1 widens the gaps towards the older posts: position 0 is 2 hours old,
    // position 1 is 5 hours, and the last of the 20 topics about 25 days.
    const age = (2 + 3 * position ** 1.8) * HOUR;
    // `ago(1)` is the time of the post itself, and smaller parts lie closer to now.
    const ago = (part: number) => new Date(Date.now() - age * part);
    const isAnonymous = by === "anonymous";
    // An anonymous topic still needs a real author in the store, so one of the writers lends an
    // account. The flag passed to `addPost` is what hides it.
    const { uid } = writers[isAnonymous ? "kenji" : by];
    const post = addPost(newWriting(uid, text, pictureIds(pictures), ago(1)), isAnonymous);
    // The remainder runs from 0 to 6, which fits the six writers. Position 0 gets 4 of them and
    // the moderator, so 5 likes; position 1 gets none at all, as 7 % 7 is 0 and its place is odd.
    post.likerIds = [...readerIds.slice(0, (position * 3 + 4) % 7), ...(position % 2 ? [] : [moderator.uid])];
    // The parts shrink with each turn, so replies come after the post and in their listed order.
    // Under a post 2 hours old they are about 48, 34 and 27 minutes old.
    post.comments = replies.map(([writer, reply, picture], turn) =>
      newWriting(writers[writer].uid, reply, pictureIds(picture), ago(1 / (turn + 2.5))),
    );
  });
}

/** Fills the forum up to that many posts with older ones of this writer. Each shows a picture with an address of its own. */
export async function fillForum(uid: string, count: number) {
  // Starts from the posts already there, so it adds nothing when the forum holds `count` or more.
  for (let position = postCount(); position < count; position++) {
    // Runs through the topics again and again; position 20 takes the first one once more.
    const [, text, pictures] = topics[position % topics.length]!;
    const [shown, ...others] = pictureIds(pictures);
    // Only the first picture is stored anew, and the others stay shared example rooms. A topic
    // without pictures gives a post without one.
    const own = shown ? [(await storePicture((await findPicture(shown))!.data)).id] : [];
    // Each post is a day older than the one before. Position 20 is 50 days old, well behind the
    // seeded topics, so the added posts end up on the last pages.
    const at = new Date(Date.now() - (30 + position) * 24 * HOUR);
    addPost(newWriting(uid, `${text} (${position + 1})`, [...own, ...others], at), false);
  }
}
