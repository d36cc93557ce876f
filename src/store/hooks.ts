import type { Store } from "@reduxjs/toolkit";
import { useDispatch, useSelector, useStore } from "react-redux";
import type { AppDispatch, RootState } from "./rootState";

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
/** For handlers that read the state of the moment: the caller is not drawn again when it changes. */
export const useAppStore = useStore.withTypes<Store<RootState>>();
