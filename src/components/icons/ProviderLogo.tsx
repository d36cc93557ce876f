/*
 * Draws the logo of a sign-in provider: Google's as four coloured paths, any other as a glyph
 * through `Icon`.
 */
import Svg, { Path } from "react-native-svg";
import { Icon } from "./Icon";
import type { ProviderName } from "@/core/services/auth/wire";

type ProviderLogoProps = {
  provider: ProviderName;
  size: number;
  /** Of the one-coloured logos; Google's keeps its four. */
  color?: string;
};

export function ProviderLogo({ provider, size, color }: ProviderLogoProps) {
  // The glyph's name is built from the provider's, so a new provider needs a glyph called `logo-`
  // plus its name, or a branch of its own. Without `color`, `Icon` falls back to its default text
  // colour.
  if (provider !== "google") return <Icon name={`logo-${provider}`} size={size} color={color} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d="M23 12.25c0-.8-.07-1.55-.2-2.27H12v4.5h6.17a5.3 5.3 0 0 1-2.28 3.46v2.9h3.7C21.74 18.84 23 15.8 23 12.25"
        fill="#4285F4"
      />
      <Path
        d="M12 23.5c3.1 0 5.7-1.03 7.6-2.66l-3.7-2.9c-1.03.7-2.35 1.1-3.9 1.1-2.99 0-5.52-2.01-6.43-4.72H1.75v2.96A11.5 11.5 0 0 0 12 23.5"
        fill="#34A853"
      />
      <Path d="M5.57 14.32a6.9 6.9 0 0 1 0-4.4V6.95H1.75a11.5 11.5 0 0 0 0 10.33z" fill="#FBBC05" />
      <Path
        d="M12 5.2c1.7 0 3.2.58 4.4 1.72l3.28-3.28C17.7 1.8 15.1.73 12 .73A11.5 11.5 0 0 0 1.75 6.95l3.82 2.97C6.48 7.2 9.01 5.2 12 5.2"
        fill="#EA4335"
      />
    </Svg>
  );
}
