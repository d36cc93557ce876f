import { appleAuthAndroid as apple } from "@invertase/react-native-apple-authentication";
import { config } from "@/core/config";
import { newUUID } from "@/core/utils/newUUID";
import { cancelled, type ProviderAnswer } from "../types";

export async function askApple(): Promise<ProviderAnswer> {
  // Apple signs its hash into the token; the identity service takes the token only together with it.
  const nonce = newUUID();
  apple.configure({
    clientId: config.keys.appleServiceId,
    redirectUri: config.appleRedirectUrl,
    responseType: apple.ResponseType.ALL,
    scope: apple.Scope.ALL,
    nonce,
  });
  const { id_token: token, user } = await apple.signIn().catch((error: Error & { code?: string }) => {
    throw [error.code, error.message].includes(apple.Error.SIGNIN_CANCELLED) ? cancelled() : error;
  });
  return { token, nonce, givenName: user?.name?.firstName, familyName: user?.name?.lastName };
}
