// Texts that several screens share. The backend may replace the tool tips at run time.
import { config } from "./config";
import { imageUrl } from "./utils/imageUrl";

const projectWizard = {
  renovationTitle: "Interior",
  renovationDesctipion: "Fully renovate and visualize your space with different design elements.",
  renovationLongDesctipion:
    "Interior Mode is your virtual partner in bringing design dreams to life. From residential spaces to commercial interiors, experience the power of AI-driven design.",
  stagingTitle: "Stage",
  stagingDesctipion: "Bring your empty room to life to stage them with virtual furniture, and decor.",
  stagingLongDesctipion:
    "Stage Mode is your virtual staging expert. Equip empty spaces with virtual furniture and decor that aligns with your selected style, color, and material. Explore various layouts, themes, and arrangements with our AI-powered tool to create compelling spaces that impress.",
  renovateWithMaskTitle: "Interior & Retain",
  renovateWithMaskLongDesctipion:
    "Use the brush tool to select areas of your interior you wish to renovate. Only the marked areas will be changed in the renovation.",
  exteriorTitle: "Exterior",
  exteriorLongDesctipion:
    "Exterior Mode provides an innovative solution to visualize design changes to your outdoor spaces and building exteriors. From residential properties to commercial buildings, streamline your design process with our powerful tool.",
  exteriorWithMaskTitle: "Exterior & Retain",
  exteriorWithMaskLongDesctipion:
    "Use the brush tool to select areas of your exterior for renovation. Only the marked areas will be changed, ensuring a truly customized design.",
  renovateSketchTitle: "Sketch",
  renovateSketchDesctipion: "Upload an image of your space and receive a virtually renovated visualization.",
  renovateSketchLongDesctipion:
    "Turn a sketch, drawn by hand or on a screen, into a picture of the finished space. Photos and other pictures work just as well as a starting point.",
  drawMaskTitle: "Preserve Areas",
  drawMaskDescription:
    "Shade areas in the image with your finger. The shaded area will not be changed in the renovation.",
};

const panel = {
  replaceSkyTitle: "Sky Palette",
  replaceSkyDescription:
    "Pick one of our ready-made skies to set the scene for your exterior. Or describe the mood you have in mind and let the AI paint a sky of its own.",
  landscapingTitle: "Landscaping",
  landscapingDescription:
    "Explore landscaping options for your garden, yard or driveway. Or tell the AI about your dream landscape and watch it grow.",
  paintWallsTitle: "Walls & Decor",
  paintWallsDescription:
    "Give your walls and ceiling a new color or style. Choose from our curated looks. Or describe your own and let the AI take it from there.",
  flooringTitle: "Flooring",
  flooringDescription:
    "Try out floors in many styles and textures. Or describe the floor you would like and let the AI lay it for you.",
  removeObjectTitle: "Remove Objects",
  removeObjectDescription:
    "Your Space, Your Rules 🧹✨. Highlight whatever is in the way, remove it, and start fresh.",
  paintInteriorTitle: "Paint Interior",
  paintInteriorDescription:
    "Paint your interior space with just taps. Find your perfect color between thousands of options. Just tap the area you want to paint and choose your color. It's that easy!",
  paintExteriorTitle: "House Color",
  paintExteriorDescription:
    "Paint your exterior space with with professionally curated colors. Just tap the area you want to paint and choose your color",
  paintCabinetsTitle: "Kitchen Cabinets",
  paintCabinetsDescription:
    "Paint or change the color of your kitchen cabinets with ease using our AI-powered tool.",
  transformTitle: "Zede Vivavu",
  transformDescription:
    "Highlight any area and transform it instantly - from small tweaks to dream features, make every detail perfect.",
  floorPlanTitle: "Floor Plan",
  floorPlanDescription:
    "Enter how many rooms and bathrooms your home should have. The tool draws a practical layout that fits.",
  photoEditTitle: "Photo Edit",
  photoEditDescription:
    "Edit your photos with ease. Draw, add text or stickers, and apply color filters to your photos.",
  clarityUpscalerTitle: "Creative Upscaler",
  clarityUpscalerDescription:
    "Achieve new levels of resolution & detail in your photos, illustrations & AI renovations.",
  colorFinderTitle: "Color Finder",
  colorFinderDescription:
    "Let the AI pick out the colors of any picture. Then find their closest match among the colors of popular paint brands.",
};

export const mobileAppStrings = {
  home: { noProjectsMessage: "Start Your Dream Renovation Project" },
  projectWizard,
  copilotModal: {
    title: "Plinthora Divezoz",
    loadingMessage:
      "I am now generating style suggestions for your space. This may take a few seconds. Please wait...",
    defaultMessage: "Here you go, Please select one of the following styles to continue.",
    regenerateText: "Regenerate Styles",
  },
  panel,
};

/** By tool id; a tool without an entry has no tip. */
export const toolTipMessages: Partial<Record<string, { title: string; description: string }>> = {
  paintInterior: {
    title: "Paint Interior",
    description: "Please tap any detected wall, and it will automatically paint the areas",
  },
  paintExterior: {
    title: "House Color",
    description:
      "Use AI to visualize your house with different color palettes or select Custom to paint your house manually.",
  },
  transform: {
    title: "Zede Vivavus",
    description:
      "Highlight an area to transform and hit Next. Then just describe the change you want to manifest and watch the magic happen. 🪄",
  },
  landscaping: {
    title: "Landscaping",
    description: "Revitalize your outdoor space with our exceptional and innovative landscaping tools.",
  },
  flooring: {
    title: "Flooring",
    description:
      "Discover the enchantment of beautiful flooring options that will elevate the ambiance of your space.",
  },
  roof: {
    title: "Roof",
    description: "Enhance the appeal of your home with our collection of roof styles.",
  },
  removeObject: {
    title: "Remove Objects",
    description:
      "Clear the way for a clutter-free design. Simply highlight, remove, and let your creativity bloom.",
  },
};

/** Addresses of intro animations; those of the image host where the build names none. */
export const assetUrls = {
  maskingIntro: config.maskingIntroAnimationUrl || imageUrl("maskingIntro.gif", "mid"),
};
