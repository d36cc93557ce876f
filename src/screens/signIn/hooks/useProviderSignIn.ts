import type { ProviderName } from "@/core/services/auth/wire";
import { useOneAtATime } from "@/core/useOneAtATime";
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
  const { isRunning, run } = useOneAtATime();
  const signIn = (provider: ProviderName) =>
    run(async () => {
      const outcome = await dispatch(operations[provider]());
      if (outcome.meta.requestStatus === "fulfilled") onSignedIn();
    });
  return { isRunning, signIn };
}
