// Where the identity SDK keeps the account between launches.
import AsyncStorage from "@react-native-async-storage/async-storage";
import * as sdk from "firebase/auth";

/** The SDK's build for phones has this function; its types lack it. */
type PhoneSdk = { getReactNativePersistence(storage: typeof AsyncStorage): sdk.Persistence };

export const persistence = (sdk as unknown as PhoneSdk).getReactNativePersistence(AsyncStorage);
