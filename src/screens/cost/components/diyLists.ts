// The two lists of what somebody needs who does the work alone.
import type { IconName } from "@/components/icons/Icon";
import type { DiyList } from "../estimate/estimateEdits";

export type DiyListLook = { kind: DiyList; noun: string; icon: IconName; fill: string; border: string };

export const diyLists: DiyListLook[] = [
  { kind: "laborTools", noun: "Tool", icon: "build-outline", fill: "#FEF08A", border: "#F2C94C" },
  { kind: "laborMaterials", noun: "Material", icon: "cube-outline", fill: "#BFDBFE", border: "#95BBF5" },
];
