// A plain drawn room or house that stands in for a scene without pictures.
import sharp from "sharp";

/**
 * Shapes are painted in the order they stand, later ones over earlier ones, so the back wall comes
 * first and the furniture last. The coordinates count on the 1200 by 900 canvas that
 * drawPlaceholder wraps around them.
 */
const room = `
  <rect width="1200" height="900" fill="#e9e2d6"/><path d="M0 0L240 130V640L0 900Z" fill="#d9d0c0"/>
  <path d="M1200 0L960 130V640L1200 900Z" fill="#dfd6c7"/><path d="M0 900L240 640H960L1200 900Z" fill="#b58f66"/>
  <path d="M0 0L240 130H960L1200 0Z" fill="#f6f3ec"/><path d="M60 220L190 250V560L60 640Z" fill="#cfe4ee"/>
  <rect x="380" y="430" width="450" height="150" rx="26" fill="#8d9aa1"/>
  <rect x="350" y="520" width="510" height="120" rx="26" fill="#7d8a92"/>
  <rect x="520" y="210" width="180" height="130" fill="#fff"/><rect x="534" y="224" width="152" height="102" fill="#b3623a"/>
  <ellipse cx="600" cy="745" rx="170" ry="36" fill="#6b4a30"/>`;

/**
 * Ground and path lie beneath the walls, and the roof, door and windows cover the walls in turn.
 * Moving a shape up the list can hide it.
 */
const house = `
  <rect width="1200" height="900" fill="#a9d0ea"/><rect y="620" width="1200" height="280" fill="#7da05a"/>
  <path d="M520 900L570 640H650L760 900Z" fill="#cfc6b6"/><rect x="270" y="360" width="660" height="290" fill="#ece5d8"/>
  <path d="M220 370L600 150L980 370Z" fill="#6a5348"/><rect x="560" y="480" width="90" height="170" fill="#7b4b3a"/>
  <rect x="340" y="430" width="130" height="110" fill="#c7dde8"/><rect x="740" y="430" width="130" height="110" fill="#c7dde8"/>`;

/**
 * The fragment gets its svg element here, and sharp draws it from memory, so no picture file is
 * read.
 */
export const drawPlaceholder = (side: "interior" | "exterior") =>
  sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900">${side === "interior" ? room : house}</svg>`,
    ),
  )
    .jpeg({ quality: 88 })
    .toBuffer();
