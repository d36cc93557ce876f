import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { config } from "@/core/config";
import { cancelled, type ProviderAnswer } from "../types";

GoogleSignin.configure({ webClientId: config.keys.googleSignInClientId });

export async function askGoogle(): Promise<ProviderAnswer> {
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  const answer = await GoogleSignin.signIn();
  if (answer.type === "cancelled") throw cancelled();
  // Only the token is needed. A session left behind would sign the next person in without a choice.
  await GoogleSignin.signOut().catch(() => undefined);
  return { token: answer.data.idToken ?? undefined };
}
