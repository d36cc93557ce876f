// Who works at the consultation service, and what each of them reaches for.
import type { Consultant } from "@/core/api/consultationsApi";
import { offerFile } from "../pictures/libraryFiles";

/**
 * What the service keeps about a consultant: the public fields except the image, for which a
 * portrait name stands in, plus two fields that steer the work. `repertoire` feeds `styleFor` and
 * `priceLevel` feeds `writeReport`.
 */
export type Designer = Omit<Consultant, "image"> & {
  /** Drawn by `art/drawings/portraits.ts`. */
  portrait: string;
  /** Styles of the catalogue, in the order in which revisions try them. */
  repertoire: string[];
  /** How their prices compare with the average. */
  priceLevel: number;
};

/**
 * Names in a repertoire must equal catalogue names letter for letter, because `styleFor` silently
 * skips those it does not find on the side in question. Their order counts too: without a style
 * named in the wish, the first request gets the first usable entry, the second request the next,
 * and then round again. A `priceLevel` of 0.8 turns a sum of 5,000 dollars into 4,000.
 */
export const designers: Designer[] = [
  {
    id: "1",
    name: "Olvo",
    title: "Renovation Design Consultant",
    style: "Modern & Minimal",
    description: "Specializes in clean lines, open layouts, and Scandinavian aesthetics",
    dialogue:
      "Show me what gets in your way. I take things out until the light and the materials can do the work.",
    rating: 4.5,
    reviews: 100,
    averageTime: 15,
    portrait: "olvo",
    repertoire: ["Scandinavian", "Modern", "Japandi"],
    priceLevel: 1,
  },
  {
    id: "2",
    name: "Amara Okafor",
    title: "Interior Stylist",
    style: "Warm & Eclectic",
    description: "Layers color, plants and handmade pieces into rooms that feel collected over years",
    dialogue: "Keep the things you love. I build the room around them, and I am not afraid of color.",
    rating: 4.9,
    reviews: 212,
    averageTime: 12,
    portrait: "amara",
    repertoire: ["Bohemian", "Mid-Century", "Mediterranean", "Art Deco"],
    priceLevel: 0.8,
  },
  {
    id: "3",
    name: "Teodor Vance",
    title: "Residential Architect",
    style: "Rustic & Industrial",
    description: "Rethinks kitchens, house fronts and gardens in timber, brick and steel that age well",
    dialogue:
      "I start with how you move through the house. Get the plan right, and the finishes come easily.",
    rating: 4.7,
    reviews: 148,
    averageTime: 20,
    portrait: "teodor",
    repertoire: ["Modern Farmhouse", "Industrial", "Craftsman", "Modern"],
    priceLevel: 1.25,
  },
  {
    id: "4",
    name: "Linnea Marsh",
    title: "Color and Lighting Designer",
    style: "Classic & Refined",
    description: "Brings deep tones, brass and evening light to period homes and small city flats",
    dialogue: "Most rooms do not need more furniture. They need three more lamps and a braver wall.",
    rating: 4.8,
    reviews: 87,
    averageTime: 15,
    portrait: "linnea",
    repertoire: ["Art Deco", "Colonial", "Japandi", "Coastal"],
    priceLevel: 1.4,
  },
];

/**
 * The prefix keeps portraits apart from other picture ids. Whoever needs a portrait's id should
 * build it here, so that it matches the one registered below.
 */
export const portraitId = ({ portrait }: Designer) => `designer_${portrait}`;

// Runs once, when the module is first loaded, so importing the list is enough to make the
// portraits available. For "olvo" it offers `designers/olvo.png` under the id `designer_olvo`.
for (const designer of designers) offerFile(portraitId(designer), `designers/${designer.portrait}.png`);
