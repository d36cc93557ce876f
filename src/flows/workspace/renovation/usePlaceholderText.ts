/*
 * Chooses one of three fixed lists of example prompts and lets useRotatingText step through it.
 * The backup pipeline outranks the exterior or interior choice.
 */
import { ROTATING_TEXT_INTERVAL } from "@/theme/constants";
import { useRotatingText } from "./useRotatingText";

/**
 * The lists live outside the hook so that each draw passes the same array. useRotatingText has the
 * array among its effect's dependencies, and one built while drawing would restart the timer on
 * every draw.
 */
const styleExamples = [
  "Modern look and cozy feel",
  "Luxurious and elegant",
  "Bright and airy",
  "Warm and inviting",
  "Sleek and contemporary",
  "Minimalist and functional",
];

/**
 * Only the first entry has a fixed role, as the text shown when the hook mounts. Later ones are
 * drawn at random: with 23 entries, a random value of 0.5 gives floor(11.5) = 11, "Add exterior
 * stone veneer".
 */
const exteriorExamples = [
  "Change front door to black",
  "Add a large window",
  "Install new siding",
  "Change roof color",
  "Add a covered porch",
  "Install outdoor lighting",
  "Add a deck or patio",
  "Change garage door style",
  "Install a pergola",
  "Add landscaping features",
  "Install a water feature",
  "Add exterior stone veneer",
  "Install solar panels",
  "Change to board and batten siding",
  "Add window shutters",
  "Install a fire pit",
  "Change driveway material",
  "Add an outdoor kitchen",
  "Install a pool or spa",
  "Change exterior trim color",
  "Add a garden pathway",
  "Add a detached garage or shed",
  "Install a front porch swing",
];

const interiorExamples = [
  "Add a fireplace",
  "Add a modern chandelier",
  "Change the floor to light oak",
  "Add a cozy rug",
  "Change the wall color to light gray",
  "Change the kitchen cabinets to white",
  "Add a kitchen island",
  "Change the backsplash to subway tile",
  "Add a farmhouse sink",
  "Change the countertops to quartz",
  "Change the bathroom tiles to marble",
  "Install recessed lighting",
  "Add crown molding",
  "Change to open concept layout",
  "Add built-in bookshelves",
  "Update bathroom vanity",
  "Install a walk-in shower",
  "Add a freestanding bathtub",
  "Install hardwood flooring",
  "Add a breakfast nook",
  "Install smart home features",
  "Change to sliding barn doors",
  "Add a home office space",
  "Install ceiling beams",
  "Change to French doors between rooms",
  "Install a wine refrigerator",
  "Add an entertainment center",
  "Change stair railing to modern design",
  "Add a kitchen pantry",
  "Install shiplap on accent wall",
  "Change interior doors to solid core",
  "Add a mudroom bench and storage",
];

/** An example of what can be asked for, another every few seconds. The backup pipeline takes only styles. */
export function usePlaceholderText(enableBackupPipeline: boolean | undefined, isExterior: boolean) {
  const examples = isExterior ? exteriorExamples : interiorExamples;
  // An undefined flag counts as off. If either argument changes later, the text on screen stays
  // until the next tick, because the first entry is taken only on mount.
  return useRotatingText(enableBackupPipeline ? styleExamples : examples, ROTATING_TEXT_INTERVAL);
}
