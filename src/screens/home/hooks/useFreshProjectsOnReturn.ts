import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { useAppDispatch } from "@/store/hooks";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";

/** The session loads the projects at its start; who comes to the home later may have begun or changed one since. */
export function useFreshProjectsOnReturn() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // A link that started the app has opened its own screen, and the home lies beneath it.
  const isReturn = useRef(!navigation.isFocused());
  useFocusEffect(
    useCallback(() => {
      if (isReturn.current) void dispatch(myProjectsAsyncThunk());
      isReturn.current = true;
    }, [dispatch]),
  );
}
