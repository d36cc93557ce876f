// The provider sign-ins as operations: screens go on only when one ends fulfilled.
import { createAppThunk } from "../createAppThunk";
import { signInWithApple, signInWithFacebook, signInWithGoogle } from "./signIn";

export const signInwithGoogleAsyncThunk = createAppThunk("session/signInWithGoogle", signInWithGoogle);
export const signInwithAppleAsyncThunk = createAppThunk("session/signInwithApple", signInWithApple);
export const signInwithFacebookAsyncThunk = createAppThunk("session/signInwithFacebook", signInWithFacebook);
