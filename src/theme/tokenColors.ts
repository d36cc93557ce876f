// The colours of the design tokens. The flat table in `colors.ts` is another set: a few names mean other colours there.
const steps = [25, 50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const;

/**
 * The cast in `scale` takes the string at its word, so each string below must hold eleven colours
 * with one space between them. With ten, the last step would be missing, and `Colors.gray[900]`
 * would be undefined although its type says string.
 */
type Scale = Record<(typeof steps)[number], string>;

/** Eleven colours, lightest first, keyed by step. */
const scale = (digits: string) =>
  Object.fromEntries(digits.split(" ").map((value, index) => [steps[index], `#${value}`])) as Scale;

/**
 * The single names hold a colour, the scales an object, so a style takes a step:
 * `Colors.gray[500]` is "#667085". No name is derived from another; a new value for `primary`
 * leaves `primaryDark` and the scales alone. `brand` and `purple` differ only at steps 25 and 900.
 * The themes copy this table one level deep, so both of them share the same scale objects.
 */
export const Colors = {
  primary: "#007AFF",
  primaryDark: "#1D4ED8",
  primaryLight: "#3B82F6",
  secondary: "#5552FF",
  secondaryDark: "#4F46E5",
  secondaryLight: "#9870FF",
  background: "#FFFFFF",
  backgroundSecondary: "#F3F4F6",
  surface: "#FFFFFF",
  buttonBackground: "#000000",
  buttonBorder: "#000000",
  text: "#111111",
  textSecondary: "#6B7280",
  textTertiary: "#9CA3AF",
  info: "#2196F3",
  selected: "#2563EB",
  selectedBackground: "#E3F2FD",
  disabled: "#C7C7CC",
  border: "#E2E8F0",
  borderLight: "#E5E5EA",
  overlay: "rgba(0, 0, 0, 0.5)",
  transparent: "transparent",
  gray: scale("FDFDFD F9FAFB F2F4F7 EAECF0 D0D5DD 98A2B3 667085 475467 344054 1D2939 101828"),
  brand: scale("FCFAFF F4EBFF E9D7FE D6BBFB B692F6 9E77ED 7F56D9 6941C6 53389E 42307D 2E1B72"),
  error: scale("FFFBFA FEF3F2 FEE4E2 FECDCA FDA29B F97066 F04438 D92D20 B42318 912018 7A271A"),
  warning: scale("FFFCF5 FFFAEB FEF0C7 FEDF89 FEC84B FDB022 F79009 DC6803 B54708 93370D 7A2E0E"),
  success: scale("F6FEF9 ECFDF3 D1FADF A6F4C5 6CE9A6 32D583 12B76A 039855 027A48 05603A 054F31"),
  blueGray: scale("FCFCFD F8F9FC EAECF5 D5D9EB B3B8DB 8E96B9 667085 4E5BA6 3E4784 363F72 293056"),
  blueLight: scale("F5FEFF ECFDFF CFF9FE A6F0FC 7CD4FD 36BFFA 0BA5EC 0086C9 026AA2 065986 0B4A6F"),
  blue: scale("F5FAFF EFF8FF D1E9FF B2DDFF 84CAFF 53B1FD 2E90FA 1570EF 175CD3 1849A9 194185"),
  indigo: scale("F5F8FF EEF4FF E0EAFF C7D7FE A4BCFD 8098F9 6172F3 444CE7 3538CD 2D31A6 2D3282"),
  purple: scale("FAF5FF F4EBFF E9D7FE D6BBFB B692F6 9E77ED 7F56D9 6941C6 53389E 42307D 362F78"),
  pink: scale("FFF5F6 FFE9EC FECDD6 FEA3B4 FD6F8E F63D68 E31B54 C01048 A11043 89123E 811A3B"),
  rose: scale("FFF5F5 FFE4E8 FECDD3 FEA3B1 FB7185 F43F5E E11D48 BE123C 9F1239 881337 771D33"),
  orange: scale("FFF6ED FFEAD5 FED6A8 FDBA74 FB923C F97316 EA580C C2410C 9A3412 7C2D12 652B12"),
};
