import { appUrl, journey } from "./browser";

journey("The app opens on its first screen", async ({ page, picture }) => {
  await page.goto(appUrl);
  await page.getByText("Plinthora").first().waitFor();
  await picture("first-screen");
});
