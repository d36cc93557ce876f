import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { useAppDispatch } from "@/store/hooks";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";

/** The session loads the projects at its start; who comes back to the home may have begun or changed one since. */
export function useFreshProjectsOnReturn() {
  const dispatch = useAppDispatch();
  const isReturn = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isReturn.current) void dispatch(myProjectsAsyncThunk());
      isReturn.current = true;
    }, [dispatch]),
  );
}
