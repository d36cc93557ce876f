// What the user has done in the library so far. The sheet or the screen holds it, so it outlives the drawn content.
import { useEffect, useRef, useState } from "react";
import type { PickedImage } from "@/core/device/pickImage";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceSelectedMaterials,
  selectWorkspaceStyleId,
} from "@/store/workspace/workspaceOptionSelectors";
import type { ImageRecord } from "../community/imageRecords";
import type { InspirationFilters } from "../filters/inspirationFilters";
import type { InspoLibModalTabs } from "../InspoLibModalTabs";

const SEARCH_PAUSE = 300;

/** State that starts as `given` and starts anew whenever the occasion changes. */
function useFollowing<Value>(given: Value, occasion: unknown = given) {
  const [followed, setFollowed] = useState(occasion);
  const [value, setValue] = useState(given);
  if (followed !== occasion) {
    setFollowed(occasion);
    setValue(given);
  }
  return [value, setValue] as const;
}

export type LibraryState = ReturnType<typeof useLibraryState>;

export function useLibraryState(initialTab: InspoLibModalTabs, tabRequest = 0, isOpen = true) {
  const workspaceStyleId = useAppSelector(selectWorkspaceStyleId) || undefined;
  const workspaceMaterialId = useAppSelector(selectWorkspaceSelectedMaterials)?.[0]?.material_id;
  const [tab, setTab] = useFollowing(initialTab, `${initialTab} ${tabRequest}`);
  const [styleId, setStyleId] = useFollowing(workspaceStyleId);
  const [materialId, setMaterialId] = useFollowing(workspaceMaterialId);
  const [selectedAsset, setSelectedAsset] = useState<ImageRecord>();
  const [newMaterial, setNewMaterial] = useState<PickedImage>();
  // Counts each tick, and each time that the library opens or closes.
  const state = `${isOpen} ${styleId} ${materialId}`;
  const [step, setStep] = useState({ state, count: 0 });
  if (step.state !== state) setStep({ state, count: step.count + 1 });
  /** None while a material is being named, and once the screen has gone. */
  const latest = useRef<number>(undefined);
  useEffect(() => {
    latest.current = newMaterial ? undefined : step.count;
    return () => void (latest.current = undefined);
  });
  const [styleFilters, setStyleFilters] = useState<InspirationFilters>({});
  const [communityFilters, setCommunityFilters] = useState<InspirationFilters>({});

  const [searchText, setSearchText] = useState("");
  const [searchTerm, setSearchTerm] = useState("");
  useEffect(() => {
    const timer = setTimeout(() => setSearchTerm(searchText), SEARCH_PAUSE);
    return () => clearTimeout(timer);
  }, [searchText]);

  return {
    tab,
    setTab,
    /** Chosen here and not confirmed yet, as are `materialId` and `selectedAsset`. */
    styleId,
    setStyleId,
    materialId,
    setMaterialId,
    selectedAsset,
    setSelectedAsset,
    /** For whoever waits for something to choose: whether the user has left since, ticked something or is naming a material. */
    hasGoneOn: () => latest.current !== step.count,
    /** The picture of an own material that is being named. */
    newMaterial,
    setNewMaterial,
    dropChoices: () => {
      setStyleId(workspaceStyleId);
      setMaterialId(workspaceMaterialId);
      setSelectedAsset(undefined);
    },
    searchText,
    setSearchText,
    /** The search text once typing has paused. */
    searchTerm,
    styleFilters,
    setStyleFilters,
    communityFilters,
    setCommunityFilters,
  };
}
