// The built-in questionnaire document. It travels with the flags to product analytics; the onboarding screens have
// their own, translated copy.
import { config } from "@/core/config";
import type { OnboardingStepOption, OnboardingSteps } from "@/core/services/remoteConfig/types";

const picture = (id: string, box = 5000) =>
  `${config.hosts.imageProxy}/qix/resize:fit:${box}:${box}:0/watermark:0:re/plain/s3://${config.imageBucket}/${id}`;

const icon = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="black" stroke-width="1.5"><path d="${path}"/></svg>`;

/** Rows of value and label. */
const choices = (rows: Record<string, string>): OnboardingStepOption[] =>
  Object.entries(rows).map(([value, label]) => ({ value, label }));

const style = (value: string, label: string) => ({
  value,
  label,
  imgUrl: picture(`onboarding-style-${value}`, 300),
});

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

const photoAndWords = "Upload a photo and edit it with your own words";
const threeSteps = "See your vision come to life in 3 easy steps:";
const precision = "Plan, build, and deliver with AI precision";

export const onboardingSteps: OnboardingSteps = {
  flow: [
    "Intro",
    "SpaceType",
    "WhatSpace",
    "MainGoal",
    "StyleInMind",
    "AboutYou",
    "OlvoInfo",
    "VisualGraph",
    "PlanStatus",
    "SaveProgress",
    "OnboardingComplete",
    "RequestRating",
  ],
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
          {
            value: "kitchen",
            label: "Kitchen",
            svgXml: icon("M4 3h16v18H4zM4 9h16M8 6h.01M12 6h.01M7 12h10v6H7z"),
          },
          {
            value: "bathroom",
            label: "Bathroom",
            svgXml: icon("M3 12h18v3a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4zM6 12V6a2 2 0 0 1 4 0"),
          },
          {
            value: "living-room",
            label: "Living Room",
            svgXml: icon("M5 11V7a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v4M3 11h4v4h10v-4h4v7H3z"),
          },
        ],
        [
          {
            value: "exterior",
            label: "Exterior",
            svgXml: icon("M5 21V4h14v17M9 8h2M13 8h2M9 12h2M13 12h2M10 21v-5h4v5"),
          },
          { value: "other", label: "Other", svgXml: icon("M3 11l9-8 9 8M6 9v12h12V9") },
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
        style("modern", "Modern"),
        style("industrial", "Industrial"),
        style("mid-century", "Mid-Century"),
        style("modern-farmhouse", "Modern Farmhouse"),
        style("traditional", "Traditional"),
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
        imgUrl: picture("onboarding-info-homeowner"),
      },
      realtor: {
        title: "Redefine the spaces you sell",
        description: photoAndWords,
        steps: tryNewIdeas.map((title, index) => ({ title, description: chooseSpace[index]?.description })),
        imgUrl: picture("onboarding-info-realtor"),
      },
      architect: {
        title: precision,
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: picture("onboarding-info-architect"),
      },
      construction: {
        title: "How Plinthora Works",
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: picture("onboarding-info-construction"),
      },
      designer: {
        title: precision,
        description: threeSteps,
        steps: chooseSpace,
        imgUrl: picture("onboarding-info-designer"),
      },
    },
    VisualGraph: {
      title: "You're one step closer to visualizing your space",
      info: "Based on more than 100,000 newly visualized spaces, users like you get the best results by simply typing the words for the edits you want Olvo to make to your image.",
      tracking_id: "onboarding_visual_graph",
      imgUrl: picture("onboarding-visual-graph"),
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
      imgUrl: picture("onboarding-request-rating"),
    },
  },
};
