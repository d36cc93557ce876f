// The styles a render can be asked for. `grade` says what a style does to a photo of which no render exists.
import type { Grade } from "../pictures/grade";

export type StyleEntry = {
  id: string;
  name: string;
  side: "interior" | "exterior";
  groups: string[];
  grade: Grade;
};

type Row = [name: string, groups: string, grade: Grade];

const interior: Row[] = [
  [
    "Modern",
    "trending modern",
    { warmth: -0.01, saturation: 0.9, brightness: 1.08, contrast: 1.1, tint: "#eef1f4" },
  ],
  [
    "Scandinavian",
    "trending natural",
    { warmth: 0.01, saturation: 0.72, brightness: 1.16, contrast: 0.98, tint: "#fbf6ec" },
  ],
  [
    "Japandi",
    "trending natural",
    { warmth: 0.04, saturation: 0.68, brightness: 1.05, contrast: 1.02, tint: "#e9dcc6" },
  ],
  [
    "Mid-Century",
    "trending classic",
    { warmth: 0.08, saturation: 1.2, brightness: 0.98, contrast: 1.1, tint: "#e0a868" },
  ],
  [
    "Industrial",
    "trending modern",
    { warmth: 0.01, saturation: 0.5, brightness: 0.84, contrast: 1.28, tint: "#7b7771" },
  ],
  [
    "Modern Farmhouse",
    "trending natural",
    { warmth: 0.04, saturation: 0.85, brightness: 1.1, contrast: 1.06, tint: "#f3e9d8" },
  ],
  [
    "Bohemian",
    "natural",
    { warmth: 0.1, saturation: 1.38, brightness: 0.98, contrast: 1.08, tint: "#d98a5b" },
  ],
  [
    "Coastal",
    "natural",
    { warmth: -0.07, saturation: 1.05, brightness: 1.13, contrast: 1.0, tint: "#bfe0ee" },
  ],
  ["Rustic", "natural", { warmth: 0.11, saturation: 0.95, brightness: 0.9, contrast: 1.15, tint: "#a97848" }],
  [
    "Mediterranean",
    "natural",
    { warmth: 0.1, saturation: 1.25, brightness: 1.06, contrast: 1.06, tint: "#f2c690" },
  ],
  [
    "Minimalist",
    "modern",
    { warmth: 0, saturation: 0.35, brightness: 1.18, contrast: 1.06, tint: "#f7f7f5" },
  ],
  [
    "Contemporary",
    "modern",
    { warmth: -0.03, saturation: 0.95, brightness: 1.02, contrast: 1.2, tint: "#cfd6e2" },
  ],
  ["Luxury", "modern", { warmth: 0.06, saturation: 1.08, brightness: 0.92, contrast: 1.26, tint: "#c9a25e" }],
  [
    "Traditional",
    "classic",
    { warmth: 0.07, saturation: 1.06, brightness: 0.96, contrast: 1.1, tint: "#c99a6b" },
  ],
  [
    "Art Deco",
    "classic",
    { warmth: 0.03, saturation: 1.2, brightness: 0.88, contrast: 1.32, tint: "#2f6f68" },
  ],
  [
    "French Country",
    "classic",
    { warmth: 0.03, saturation: 0.86, brightness: 1.12, contrast: 0.97, tint: "#e7d9ea" },
  ],
  [
    "Victorian",
    "classic",
    { warmth: 0.06, saturation: 1.15, brightness: 0.84, contrast: 1.2, tint: "#7c3140" },
  ],
];

const exterior: Row[] = [
  [
    "Modern",
    "trending modern",
    { warmth: -0.02, saturation: 0.85, brightness: 1.06, contrast: 1.18, tint: "#dfe5ec" },
  ],
  [
    "Modern Farmhouse",
    "trending classic",
    { warmth: 0.02, saturation: 0.9, brightness: 1.12, contrast: 1.1, tint: "#fbf7ef" },
  ],
  [
    "Mediterranean",
    "trending natural",
    { warmth: 0.11, saturation: 1.2, brightness: 1.06, contrast: 1.06, tint: "#f0be86" },
  ],
  [
    "Craftsman",
    "trending classic",
    { warmth: 0.07, saturation: 1.02, brightness: 0.94, contrast: 1.14, tint: "#8c7a4f" },
  ],
  [
    "Contemporary",
    "modern",
    { warmth: -0.04, saturation: 0.75, brightness: 0.98, contrast: 1.26, tint: "#9aa7b8" },
  ],
  [
    "Scandinavian",
    "modern natural",
    { warmth: -0.01, saturation: 0.7, brightness: 1.12, contrast: 1.04, tint: "#eef3f2" },
  ],
  [
    "Industrial",
    "modern",
    { warmth: 0.01, saturation: 0.45, brightness: 0.86, contrast: 1.3, tint: "#6f6c69" },
  ],
  [
    "Coastal",
    "natural",
    { warmth: -0.07, saturation: 1.12, brightness: 1.12, contrast: 1.02, tint: "#b5dcee" },
  ],
  [
    "Rustic Cabin",
    "natural",
    { warmth: 0.11, saturation: 0.95, brightness: 0.86, contrast: 1.18, tint: "#94683e" },
  ],
  [
    "Colonial",
    "classic",
    { warmth: 0.02, saturation: 0.95, brightness: 1.08, contrast: 1.12, tint: "#e6e1d4" },
  ],
  ["Tudor", "classic", { warmth: 0.06, saturation: 0.85, brightness: 0.88, contrast: 1.3, tint: "#7a5a43" }],
];

const idOf = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, "_");

export const interiorStyles: StyleEntry[] = interior.map(([name, groups, grade]) => ({
  id: `style_${idOf(name)}`,
  name,
  side: "interior",
  groups: groups.split(" "),
  grade,
}));

export const exteriorStyles: StyleEntry[] = exterior.map(([name, groups, grade]) => ({
  id: `style_exterior_${idOf(name)}`,
  name,
  side: "exterior",
  groups: groups.split(" "),
  grade,
}));

export const styleGroups = [
  { id: "trending", name: "Trending" },
  { id: "modern", name: "Modern & Urban" },
  { id: "natural", name: "Natural & Calm" },
  { id: "classic", name: "Classic & Timeless" },
];
