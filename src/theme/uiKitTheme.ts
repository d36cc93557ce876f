// The named scales that styles beside the tokens are written in: colours by step, spacing steps of four points,
// corner radii, text sizes and shadow levels.

const shades = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const;

type Shades = Record<(typeof shades)[number], string>;

const scale = (digits: string) =>
  Object.fromEntries(digits.split(" ").map((value, index) => [shades[index], `#${value}`])) as Shades;

const soft = (level: number) => ({
  boxShadow: `0px ${Math.ceil(level * 0.7)}px ${level * 3}px 0px rgba(16, 24, 40, ${(0.05 + level * 0.012).toFixed(3)})`,
});

export const uiKitTheme = {
  /** Smallest window width of each class. */
  breakpoints: { sm: 0, md: 768, lg: 1024, xl: 3000 },
  colors: {
    primary: scale("E3F2FD BBDEFB 90CAF9 64B5F6 42A5F5 2196F3 1E88E5 1976D2 1565C0 0D47A1"),
    secondary: scale("E1F5FE B3E5FC 81D4FA 4FC3F7 29B6F6 03A9F4 039BE5 0288D1 0277BD 01579B"),
    appBackground: { 100: "#18181b" },
    gray: scale("FAFAFA F4F4F5 E4E4E7 D4D4D8 A1A1AA 71717A 52525B 3F3F46 27272A 18181B"),
    coolGray: scale("F9FAFB F3F4F6 E5E7EB D1D5DB 9CA3AF 6B7280 4B5563 374151 1F2937 111827"),
    blue: scale("EFF6FF DBEAFE BFDBFE 93C5FD 60A5FA 3B82F6 2563EB 1D4ED8 1E40AF 1E3A8A"),
    green: scale("F0FDF4 DCFCE7 BBF7D0 86EFAC 4ADE80 22C55E 16A34A 15803D 166534 14532D"),
    red: scale("FEF2F2 FEE2E2 FECACA FCA5A5 F87171 EF4444 DC2626 B91C1C 991B1B 7F1D1D"),
    orange: scale("FFF7ED FFEDD5 FED7AA FDBA74 FB923C F97316 EA580C C2410C 9A3412 7C2D12"),
    yellow: scale("FEFCE8 FEF9C3 FEF08A FDE047 FACC15 EAB308 CA8A04 A16207 854D0E 713F12"),
    violet: scale("F5F3FF EDE9FE DDD6FE C4B5FD A78BFA 8B5CF6 7C3AED 6D28D9 5B21B6 4C1D95"),
  },
  radii: { xs: 2, sm: 4, md: 6, lg: 8, xl: 12, "2xl": 16, "3xl": 24, full: 9999 },
  fontSizes: {
    "2xs": 10,
    xs: 12,
    sm: 14,
    md: 16,
    lg: 18,
    xl: 20,
    "2xl": 24,
    "3xl": 30,
    "4xl": 36,
    "5xl": 48,
  },
  /** `space(5)` is 20 points, `space(3.5)` 14. */
  space: (step: number) => step * 4,
  /** Shadow levels 1 to 9. */
  shadow: soft,
};
