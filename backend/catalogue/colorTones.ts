/*
 * Builds the colour tones offered for rooms and for exteriors from short tables of name and hex
 * colours. Each list opens with the same "color_none" entry, whose empty `colors` stands for no
 * tone, and the generated entries follow in table order. The work is done once, on import.
 */
import type { ColorTone } from "@/core/api/projectTypes";

/**
 * Each run of characters other than a to z becomes one underscore, so "Blush & Plum" with the
 * prefix "color" gets the id "color_blush_plum".
 */
const tones = (prefix: string, rows: Record<string, string>): ColorTone[] =>
  Object.entries(rows).map(([name, colors]) => ({
    id: `${prefix}_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`,
    name,
    colors: colors.split(" "),
  }));

export const interiorColorTones: ColorTone[] = [
  { id: "color_none", name: "No Color Tone", colors: [] },
  ...tones("color", {
    "Warm Neutrals": "#f2e8dc #d9c3a5 #b08d64 #6f5339",
    "Cool Grays": "#eef0f2 #c4cad0 #8b949e #4b535c",
    "Soft Sage": "#eef1e6 #c5d0b3 #8ea17b #55664a",
    "Ocean Blues": "#e6f1f5 #a9cbd9 #5a93ad #24526b",
    Terracotta: "#f7e6dc #e0a488 #c0694a #7b3a28",
    "Blush & Plum": "#f8e9ea #ddb0b5 #a4647a #5a3149",
    "Forest & Brass": "#ece6d3 #c2a25c #4b6a52 #22372d",
    "Black & White": "#ffffff #d7d7d7 #6a6a6a #151515",
    "Sunny Citrus": "#fff6dc #f6d479 #e4a03a #8c5a1c",
  }),
];

export const exteriorColorTones: ColorTone[] = [
  { id: "color_none", name: "No Color Tone", colors: [] },
  ...tones("exterior_color", {
    "White & Charcoal": "#fafaf7 #d8d8d3 #5a5d60 #26282a",
    "Warm Stone": "#efe6d7 #cdb899 #9b8263 #5d4a36",
    "Slate & Cedar": "#dfe2e4 #8d979f #a9744a #3b444b",
    "Olive & Cream": "#f5efdd #c9c49a #7d8355 #3f4429",
    "Coastal Blue": "#f4f8f9 #b7d0da #6c99ae #2d556b",
    "Brick & Sand": "#f1dfc9 #d1a27f #a05a43 #4f2c22",
  }),
];
