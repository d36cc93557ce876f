/** The order of the onboarding's screens, which its built-in remote document names too. */
export const FALLBACK_ONBOARDING_FLOW = [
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
] as const;
