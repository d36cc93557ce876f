// The built-in questionnaire document. It travels with the flags to product analytics; the onboarding screens have
// their own, translated copy.
import { olvoInfoPictures, onboardingPictures as pictures, spaceIcons } from "@/core/onboardingArt";
import { FALLBACK_ONBOARDING_FLOW } from "@/core/onboardingFlow";
import type { OnboardingStepOption, OnboardingSteps } from "@/core/services/remoteConfig/types";

/** Rows of value and label. */
const choices = (rows: Record<string, string>): OnboardingStepOption[] =>
  Object.entries(rows).map(([value, label]) => ({ value, label }));

/**
 * Architect, construction and designer all use this very array as their steps, so a change to it
 * shows in all three. The realtor variant takes only the descriptions, by position, which makes
 * the order matter there too: moving an entry here puts its description under a different realtor
 * title.
 */
const chooseSpace = [
  { title: "Choose your space + goal", description: "Tell us about your room and preferences" },
  { title: "Describe your vision", description: "Upload a photo and share your ideas" },
  { title: "Get your AI redesign in seconds", description: "See photorealistic transformations instantly" },
];

const tryNewIdeas = [
  'Try out new ideas for those who "know it when they see it"',
  "Agree to the best direction",
  "Don't just explain your ideas – show others your vision",
];

/**
 * Shared by the homeowner and realtor variants, the two whose step titles come from tryNewIdeas.
 */
const photoAndWords = "Upload a photo and edit it with your own words";
/**
 * Stands above the chooseSpace steps in the architect, construction and designer variants. The
 * number is part of the text and is not counted from the array, so adding or removing a step there
 * means changing this sentence as well.
 */
const threeSteps = "See your vision come to life in 3 easy steps:";
/**
 * Title of both the architect and the designer variant. Construction has the same description and
 * steps under a title of its own.
 */
const precision = "Plan, build, and deliver with AI precision";

/**
 * The flow is spread into a new array, so changing it here leaves FALLBACK_ONBOARDING_FLOW as it
 * was. In the options, value is the stable key and label the text, so a label can be reworded
 * without changing the answer's key. WhatSpace nests its options one level deeper, one inner array
 * for each section. The "later" style has no picture. OlvoInfo is keyed by AboutYou values, but
 * "educator" and "other" have no variant, so a lookup by that answer can come back undefined.
 * remoteConfigDefaults holds this same object, not a copy.
 */
export const onboardingSteps: OnboardingSteps = {
  flow: [...FALLBACK_ONBOARDING_FLOW],
  screens: {
    SpaceType: {
      title: "What's your space type?",
      type: "single-select",
      tracking_id: "onboarding_space_type",
      options: choices({
        "single-family-home": "Single Family Home",
        townhouse: "Townhouse",
        condo: "Condo",
        apartment: "Apartment",
        "dorm-room": "Dorm Room",
        office: "Office",
        other: "Other",
      }),
    },
    WhatSpace: {
      title: "What Space?",
      description: "What do you want to re-imagine first?",
      type: "section-multi-select",
      tracking_id: "onboarding_what_space",
      options: [
        [
          { value: "kitchen", label: "Kitchen", svgXml: spaceIcons.kitchen },
          { value: "bathroom", label: "Bathroom", svgXml: spaceIcons.bathroom },
          { value: "living-room", label: "Living Room", svgXml: spaceIcons.livingRoom },
        ],
        [
          { value: "exterior", label: "Exterior", svgXml: spaceIcons.exterior },
          { value: "other", label: "Other", svgXml: spaceIcons.other },
        ],
      ],
    },
    MainGoal: {
      title: "What's your main goal?",
      description:
        "Olvo will customize your results based on what matters most to you. (You can change your mind later.)",
      type: "single-select",
      tracking_id: "onboarding_main_goal",
      options: choices({
        remodel: "Remodel",
        refresh: "Refresh with Style",
        fix: "Simple Fixes",
        fun: "Just Having Fun",
      }),
    },
    StyleInMind: {
      title: "Do you have a style in mind?",
      description: "Tap styles that immediately speak to you.",
      type: "image-single-select",
      tracking_id: "onboarding_style_in_mind",
      options: [
        { value: "modern", label: "Modern", imgUrl: pictures.styleModern },
        { value: "industrial", label: "Industrial", imgUrl: pictures.styleIndustrial },
        { value: "mid-century", label: "Mid-Century", imgUrl: pictures.styleMidCentury },
        { value: "modern-farmhouse", label: "Modern Farmhouse", imgUrl: pictures.styleModernFarmhouse },
        { value: "traditional", label: "Traditional", imgUrl: pictures.styleTraditional },
        { value: "later", label: "I'll pick a style later" },
      ],
    },
    AboutYou: {
      title: "Tell us about yourself",
      description: "This will help Olvo personalize your experience.",
      type: "single-select",
      tracking_id: "onboarding_about_you",
      options: choices({
        homeowner: "Homeowner / DIY Enthusiast",
        realtor: "Realtor",
        designer: "Interior Designer",
        architect: "Architect",
        construction: "Construction Professional",
        educator: "Educator / Student",
        other: "Other",
      }),
    },
    OlvoInfo: {
      tracking_id: "onboarding_olvo_info",
      homeowner: {
        title: "Re-imagine any space",
        description: photoAndWords,
        steps: tryNewIdeas.map((title) => ({ title })),
        footer: "They might think you missed your calling as an architect or designer",
        imgUrl: olvoInfoPictures.homeowner,
      },
      realtor: {
        title: "Redefine the spaces you sell",
        description: photoAndWords,
        steps: tryNewIdeas.map((title, index) => ({ title, description: chooseSpace[index]?.description })),
        imgUrl: olvoInfoPictures.realtor,
      },
      architect: {
        title: precision,
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: olvoInfoPictures.architect,
      },
      construction: {
        title: "How Plinthora Works",
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: olvoInfoPictures.construction,
      },
      designer: {
        title: precision,
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: olvoInfoPictures.designer,
      },
    },
    VisualGraph: {
      title: "You're one step closer to visualizing your space",
      info: "Based on more than 100,000 newly visualized spaces, users like you get the best results by simply typing the words for the edits you want Olvo to make to your image.",
      tracking_id: "onboarding_visual_graph",
      imgUrl: pictures.visualGraph,
    },
    PlanStatus: {
      title: "We're creating your custom renovation plan",
      loadingText: "Considering your space type…",
      planHeader: "Your plan will include:",
      planSteps: [
        "Style-matched design options",
        "Layout and space suggestions",
        "Renovation goal alignment",
        "Budget-friendly recommendations",
        "Visual previews and rendering",
      ],
      tracking_id: "onboarding_plan_status",
    },
    SaveProgress: { title: "Save your progress", tracking_id: "onboarding_save_progress" },
    OnboardingComplete: {
      title: "Congratulations! Custom renovation plan complete",
      info: "You're all set to explore unlimited design ideas.",
      buttonLabel: "Let's get started!",
      tracking_id: "onboarding_complete",
    },
    RequestRating: {
      title: "So far so good?",
      tracking_id: "onboarding_request_rating",
      imgUrl: pictures.requestRating,
    },
  },
};
