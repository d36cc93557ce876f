// Both routes load through this one module: what two lazy modules share, a browser loads at start.
export { NewVirtualStagingPromoScreen } from "./NewVirtualStagingPromoScreen";
export { NewVirtualStagingScreen } from "./NewVirtualStagingScreen";
