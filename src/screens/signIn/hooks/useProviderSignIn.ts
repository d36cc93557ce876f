import { useState } from "react";
import type { ProviderName } from "@/core/services/auth/wire";
import { useAppDispatch } from "@/store/hooks";
import {
  signInwithAppleAsyncThunk,
  signInwithFacebookAsyncThunk,
  signInwithGoogleAsyncThunk,
} from "@/store/session/signInThunks";

const operations = {
  apple: signInwithAppleAsyncThunk,
  google: signInwithGoogleAsyncThunk,
  facebook: signInwithFacebookAsyncThunk,
};

/** Goes on only after a sign-in that succeeded. A failure has told the user what there is to tell. */
export function useProviderSignIn(onSignedIn: () => void) {
  const dispatch = useAppDispatch();
  const [running, setRunning] = useState<ProviderName>();

  const signIn = async (provider: ProviderName) => {
    setRunning(provider);
    const outcome = await dispatch(operations[provider]());
    setRunning(undefined);
    if (outcome.meta.requestStatus === "fulfilled") onSignedIn();
  };

  return { isRunning: running !== undefined, signIn };
}
