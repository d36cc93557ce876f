// What each screen of the onboarding shows and reports. Tracking ids and option values are known to the analytics.
import { olvoInfoPictures, onboardingPictures as pictures, spaceIcons } from "@/core/onboardingArt";
import { FALLBACK_ONBOARDING_FLOW } from "@/core/onboardingFlow";
import { type TextKey, translate as t } from "./copy/translate";
import type { ScreenKey } from "./flow";

export type OnboardingOption = { label: string; value: string; svgXml?: string; imgUrl?: string };

/**
 * Three prefixes times two endings make six types, from "single-select" to "section-multi-select".
 * The empty prefix stands for a plain list.
 */
export type OnboardingQuestionType = `${"" | "image-" | "section-"}${"single" | "multi"}-select`;

export type OnboardingScreenConfig = {
  title: string;
  description?: string;
  type: OnboardingQuestionType;
  tracking_id: string;
  /** In sections for the two section types. */
  options: OnboardingOption[] | OnboardingOption[][];
};

/**
 * The optional parts depend on the audience: the homeowner's variant has a footer and bare steps,
 * the other four have described steps and no footer.
 */
export type OlvoInfoVariant = {
  title: string;
  description: string;
  steps: { title: string; description?: string }[];
  footer?: string;
  imgUrl: string;
};

/**
 * Spreading an undefined art adds no keys, so a plain option carries just its label and value. The
 * label is translated at once, while the module loads.
 */
const option = (label: TextKey, value: string, art?: Pick<OnboardingOption, "svgXml" | "imgUrl">) => ({
  label: t(label),
  value,
  ...art,
});

/**
 * With satisfies each entry is checked against the config type but keeps its own narrow type, so
 * the record's keys stay literal names. A type annotation of Record<string, ...> would turn
 * QuestionKey into plain string. The "as const" lists below serve a similar end: they keep each
 * word literal, so that a key such as "mainGoal.remodel" can be checked as a TextKey.
 */
const questions = {
  SpaceType: {
    title: t("spaceType.title"),
    type: "single-select",
    tracking_id: "onboarding_space_type",
    options: [
      option("spaceType.singleFamilyHome", "single-family-home"),
      option("spaceType.townhouse", "townhouse"),
      option("spaceType.condo", "condo"),
      option("spaceType.apartment", "apartment"),
      option("spaceType.dormRoom", "dorm-room"),
      option("spaceType.office", "office"),
      option("spaceType.other", "other"),
    ],
  },
  WhatSpace: {
    title: t("whatSpace.title"),
    description: t("whatSpace.description"),
    type: "section-multi-select",
    tracking_id: "onboarding_what_space",
    options: [
      [
        option("whatSpace.kitchen", "kitchen", { svgXml: spaceIcons.kitchen }),
        option("whatSpace.bathroom", "bathroom", { svgXml: spaceIcons.bathroom }),
        option("whatSpace.livingRoom", "living-room", { svgXml: spaceIcons.livingRoom }),
      ],
      [
        option("whatSpace.exterior", "exterior", { svgXml: spaceIcons.exterior }),
        option("whatSpace.other", "other", { svgXml: spaceIcons.other }),
      ],
    ],
  },
  MainGoal: {
    title: t("mainGoal.title"),
    description: t("mainGoal.description"),
    type: "single-select",
    tracking_id: "onboarding_main_goal",
    options: (["remodel", "refresh", "fix", "fun"] as const).map((goal) => option(`mainGoal.${goal}`, goal)),
  },
  StyleInMind: {
    title: t("styleInMind.title"),
    description: t("styleInMind.description"),
    type: "image-single-select",
    tracking_id: "onboarding_style_in_mind",
    options: [
      option("styleInMind.modern", "modern", { imgUrl: pictures.styleModern }),
      option("styleInMind.industrial", "industrial", { imgUrl: pictures.styleIndustrial }),
      option("styleInMind.midCentury", "mid-century", { imgUrl: pictures.styleMidCentury }),
      option("styleInMind.modernFarmhouse", "modern-farmhouse", { imgUrl: pictures.styleModernFarmhouse }),
      option("styleInMind.traditional", "traditional", { imgUrl: pictures.styleTraditional }),
      option("styleInMind.later", "later"),
    ],
  },
  AboutYou: {
    title: t("aboutYou.title"),
    description: t("aboutYou.description"),
    type: "single-select",
    tracking_id: "onboarding_about_you",
    options: (
      ["homeowner", "realtor", "designer", "architect", "construction", "educator", "other"] as const
    ).map((audience) => option(`aboutYou.${audience}`, audience)),
  },
} satisfies Record<string, OnboardingScreenConfig>;

export type QuestionKey = keyof typeof questions;

/**
 * Fewer than the answers that AboutYou offers. "educator" and "other" have no texts of their own,
 * so audienceOf finds no match and gives "homeowner", as it does for a missing answer or an array.
 */
const audiences = ["homeowner", "realtor", "architect", "construction", "designer"] as const;
type Audience = (typeof audiences)[number];

/** Whom the page about Olvo speaks to after this answer. */
export const audienceOf = (answer: unknown): Audience =>
  audiences.find((one) => one === answer) ?? "homeowner";

/**
 * The text keys are put together from the audience and the step, so every audience listed above
 * needs its full set of texts. For "realtor" and step 2 they are "olvoInfo.realtor.step2" and
 * "olvoInfo.realtor.step2Desc". The homeowner's steps ask for no "Desc" key.
 */
const variant = (audience: Audience): OlvoInfoVariant => ({
  title: t(`olvoInfo.${audience}.title`),
  description: t(`olvoInfo.${audience}.description`),
  steps: ([1, 2, 3] as const).map((step) => ({
    title: t(`olvoInfo.${audience}.step${step}`),
    description: audience === "homeowner" ? undefined : t(`olvoInfo.${audience}.step${step}Desc`),
  })),
  footer: audience === "homeowner" ? t("olvoInfo.homeowner.footer") : undefined,
  imgUrl: olvoInfoPictures[audience],
});

/**
 * Built once, when the module loads, with all its texts already translated. The cast of the
 * questions widens them to the general config type, so that a page can read an optional field such
 * as description from any of them, though SpaceType has none. The variants in OlvoInfo are keyed
 * by audience, which lets a page index them straight with the result of audienceOf. The cast on
 * the flow is a matter of types alone and checks nothing at run time.
 */
const onboardingConfig = {
  flow: FALLBACK_ONBOARDING_FLOW as readonly ScreenKey[],
  screens: {
    ...(questions as Record<QuestionKey, OnboardingScreenConfig>),
    OlvoInfo: {
      tracking_id: "onboarding_olvo_info",
      homeowner: variant("homeowner"),
      realtor: variant("realtor"),
      architect: variant("architect"),
      construction: variant("construction"),
      designer: variant("designer"),
    },
    VisualGraph: {
      title: t("visualGraph.title"),
      info: t("visualGraph.info"),
      imgUrl: pictures.visualGraph,
      tracking_id: "onboarding_visual_graph",
    },
    PlanStatus: {
      title: t("planStatus.title"),
      loadingText: t("planStatus.loadingText"),
      planHeader: t("planStatus.planHeader"),
      planSteps: ([1, 2, 3, 4, 5] as const).map((step) => t(`planStatus.step${step}`)),
      tracking_id: "onboarding_plan_status",
    },
    SaveProgress: {
      title: t("saveProgress.title"),
      buttonSort: ["apple", "facebook", "google"],
      tracking_id: "onboarding_save_progress",
    },
    OnboardingComplete: {
      title: t("complete.title"),
      info: t("complete.info"),
      buttonLabel: t("complete.button"),
      tracking_id: "onboarding_complete",
    },
    RequestRating: {
      title: t("requestRating.title"),
      imgUrl: pictures.requestRating,
      tracking_id: "onboarding_request_rating",
    },
  },
};

/**
 * Taken from the value, so a field that is renamed or dropped above shows up as a type error in
 * the pages that read it.
 */
export type OnboardingConfig = typeof onboardingConfig;

/** The same record for the whole run, since the language does not change within one. */
export const useLocalizedOnboardingConfig = (): OnboardingConfig => onboardingConfig;
