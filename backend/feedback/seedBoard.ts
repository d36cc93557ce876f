// The past of the feedback board: what people have asked for, and what the team has answered.
import { addComment, addPost, changeCategory, changeStatus, type Member } from "./board";

/**
 * Builds a member from nothing but a name, so the same name gives the same uid wherever it stands.
 * "ana.horvat" is `earlier_ana.horvat` both as the writer of a story and as a commenter under
 * someone else's.
 */
const person = (name: string): Member => ({ uid: `earlier_${name}`, email: `${name}@example.com` });
/**
 * Signs each note, status change and category move in the stories, whoever wrote the post.
 */
const team = person("maya.lindqvist");

/**
 * Has no tag field: the shapes are told apart by which key is present, so an entry holds just one
 * of them. Status and category are plain strings here, and a misspelt one still compiles.
 */
type Happening = { by: string; says: string } | { note: string } | { status: string } | { movedTo: string };

type Story = {
  title: string;
  description: string;
  by: string;
  category: string;
  /**
   * May be a fraction: 0.2 is 4 hours and 48 minutes.
   */
  daysAgo: number;
  /**
   * Only a number, from which `seedBoard` makes up that many voters.
   */
  votes: number;
  tags?: string[];
  pictures?: string[];
  /**
   * In the order they happened. They carry no times of their own, since `seedBoard` derives these
   * from the place in the list.
   */
  since?: Happening[];
};

/**
 * The order here is not by age, as each story brings its own `daysAgo`.
 */
const stories: Story[] = [
  {
    title: "Shopping list for a finished render",
    description:
      "Once I love a result, I want a list of the furniture and lamps in it, with rough prices and where to buy something similar. Today I take screenshots and search for each piece by hand.",
    by: "ana.horvat",
    category: "general_feedback",
    daysAgo: 64,
    votes: 1243,
    tags: ["furniture", "shopping"],
    pictures: ["scene_living_room_style_scandinavian", "scene_living_room_style_coastal"],
    since: [
      { status: "new" },
      { movedTo: "feature_request" },
      { by: "chidi.nwosu", says: "Yes please. Bonus points if I can **share the list** with my partner." },
      { status: "under_review" },
      { by: "dora.szabo", says: "I keep mine in a sheet for now (www.example.com/room-list)." },
      { status: "approved" },
      { note: "We are building it. First up:\n\n- sofas and chairs\n- lamps\n- rugs" },
      { status: "in_progress" },
    ],
  },
  {
    title: "Dark mode for evening planning",
    description: "I plan our renovation after the kids are in bed, and the white screens are blinding.",
    by: "emil.lindgren",
    category: "feature_request",
    daysAgo: 3,
    votes: 87,
    tags: ["appearance"],
    since: [
      { status: "under_review" },
      { by: "farah.haddad", says: "Following the system would do for me." },
    ],
  },
  {
    title: "Kitchen window disappears in some styles",
    description:
      "With the Industrial style the window over my sink turns into a brick wall about one time in three. Modern and Japandi keep it. The photo was taken against the light, if that matters.",
    by: "ben.achterberg",
    category: "bug",
    daysAgo: 1,
    votes: 19,
    tags: ["kitchen"],
    pictures: ["scene_kitchen_original", "scene_kitchen_style_industrial"],
    since: [
      { status: "new" },
      { note: "Thank you, we see it too. Until it is fixed, a lower renovation level keeps the window." },
    ],
  },
  {
    title: "Can I use the pictures in a property listing?",
    description: "I am selling my flat and would like to show the empty rooms furnished. Is that allowed?",
    by: "farah.haddad",
    category: "question",
    daysAgo: 6,
    votes: 34,
    since: [
      { note: "You can. Many listing sites ask you to mark such pictures as *virtually staged*." },
      { status: "closed_done" },
    ],
  },
  {
    title: "It settled our argument about the facade",
    description:
      "Two years of disagreeing about the color of the house, ended in one evening on the sofa. The painters come in May. Thank you!",
    by: "dora.szabo",
    category: "general_feedback",
    daysAgo: 9,
    votes: 156,
    pictures: ["scene_facade_style_exterior_modern"],
    since: [{ status: "new" }, { by: "ana.horvat", says: "Please post a photo when it is done!" }],
  },
  {
    title: "Measure a wall from the photo",
    description: "If I tell the app how high the door is, it could work out whether a 240 cm sofa fits.",
    by: "chidi.nwosu",
    category: "feature_request",
    daysAgo: 15,
    votes: 412,
    tags: ["measuring"],
    since: [{ status: "under_review" }, { status: "approved" }],
  },
  {
    title: "Saved pictures come out sideways",
    description: "Photos taken upright are turned by 90 degrees in my gallery after saving.",
    by: "gus",
    category: "bug",
    daysAgo: 27,
    votes: 58,
    tags: ["saving", "camera"],
    since: [
      { status: "in_progress" },
      { note: "Fixed in version 1.0.0." },
      { status: "closed_done" },
      { by: "gus", says: "Works now, thanks." },
    ],
  },
  {
    title: "Which photos give the best results?",
    description: "Wide angle or normal lens? Lights on or off? My hallway always comes out a little odd.",
    by: "emil.lindgren",
    category: "question",
    daysAgo: 0.2,
    votes: 2,
  },
  {
    title: "Show a room in morning and evening light",
    description: "Our living room faces north. I would like to see a color at several times of day.",
    by: "ana.horvat",
    category: "feature_request",
    daysAgo: 38,
    votes: 268,
    tags: ["lighting", "paint"],
    since: [{ status: "under_review" }],
  },
  {
    title: "An app for my watch",
    description: "So that I can flick through renders while walking around the furniture shop.",
    by: "ben.achterberg",
    category: "feature_request",
    daysAgo: 51,
    votes: 6,
    since: [{ note: "Rooms need a larger screen, we are afraid." }, { status: "closed_cancelled" }],
  },
  {
    title: "Cheap sofas, this week only",
    description: "Visit our shop for unbeatable prices on sofas and beds!!!",
    by: "sofa_outlet",
    category: "general_feedback",
    daysAgo: 2,
    votes: 0,
    since: [{ status: "rejected" }],
  },
];

const DAY = 86_400_000;
/**
 * Reads the clock on each call, so the ages count back from the moment of seeding and the board
 * looks equally fresh whenever it is filled.
 */
const before = (days: number) => new Date(Date.now() - days * DAY).toISOString();

/**
 * Keeps no note of having run, so call it once for a board.
 */
export function seedBoard() {
  // `texts` collects whatever is not named here, now the title, the description and the tags. A
  // field added to `Story` would also travel to `addPost` that way, unless it is picked out on
  // this line.
  for (const { by, category, daysAgo, votes, pictures = [], since = [], ...texts } of stories) {
    // The post starts in the story's own category, and a `movedTo` changes it later in the replay.
    const post = addPost(person(by), { ...texts, category: [category], pictures }, before(daysAgo));
    // Voters are numbered from 0 again for each story, so `earlier_0` has voted for every story
    // with at least one vote. No writer's name is a number, so these uids do not meet those made
    // by `person`.
    for (let voter = 0; voter < votes; voter++) {
      post.voters.add(`earlier_${voter}`);
      // Every twelfth voter also watches, beginning with number 0. 19 votes give the watchers 0
      // and 12, while a story without votes gets none.
      if (voter % 12 === 0) post.watchers.add(`earlier_${voter}`);
    }
    // Replayed strictly in list order, because each call works on the post as the one before left
    // it.
    since.forEach((happening, index) => {
      // Spreads the happenings evenly between the post and now. The extra 1 in the divisor keeps
      // the last one in the past: with 2 happenings on a post 3 days old, they fall 2 days and 1
      // day ago.
      const at = before(daysAgo * (1 - (index + 1) / (since.length + 1)));
      // Each `in` check narrows the union, so the last branch can only be a move. The boolean is
      // false for a comment by one of the people and true for a note by the team.
      if ("says" in happening) addComment(post, person(happening.by), happening.says, false, at);
      else if ("note" in happening) addComment(post, team, happening.note, true, at);
      else if ("status" in happening) changeStatus(post, team, happening.status, at);
      else changeCategory(post, team, happening.movedTo, at);
    });
  }
}
