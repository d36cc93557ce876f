// Operations on the open project that the slices follow without importing them: some load with their screens only.
import { createAction } from "@reduxjs/toolkit";
import type { Project } from "@/core/api/projectTypes";

const ofProject = (type: string) => ({
  type,
  pending: createAction(`${type}/pending`),
  fulfilled: createAction<Project>(`${type}/fulfilled`),
  rejected: createAction(`${type}/rejected`),
});

export const styleAnalysis = ofProject("bubble/analyzeStyles");
export const colorToneSaving = ofProject("bubble/saveColorTone");
export const maskUpdate = ofProject("bubble/updateProjectMask");
