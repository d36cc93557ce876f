import { AccessToken, LoginManager, Settings } from "react-native-fbsdk-next";
import type { ProviderAnswer } from "../types";

Settings.initializeSDK();

/** A login that was cancelled leaves no token. */
export async function askFacebook(): Promise<ProviderAnswer> {
  await LoginManager.logInWithPermissions(["public_profile", "email"]);
  const access = await AccessToken.getCurrentAccessToken();
  // A token left behind would answer for the next person.
  LoginManager.logOut();
  return { token: access?.accessToken };
}
