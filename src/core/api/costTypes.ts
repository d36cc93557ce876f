// Records of the cost service. A saved estimate comes back with what the user changed in it.
// Amounts are plain numbers in the estimate's currency.

export type CostLocation = {
  /** Two letters, such as "US". */
  country: string;
  state: string;
  city: string;
};

export type CostDiyItem = {
  name: string;
  cost: number;
  /** Only true counts the item. */
  selected?: boolean;
  edited_cost?: number;
  /** The choice before a professional was hired, which drops the item. */
  selectedBeforeLabor?: boolean;
};

export type DetectedColor = {
  /** Red, green and blue. */
  rgb?: [number, number, number];
  brandColors?: { behr?: string; sherwin_williams?: string; benjamin_moore?: string };
};

/** One component of an estimate, known by its name. */
export type CostMaterialLine = {
  name: string;
  /** Free text on lines that the user added. */
  quantity: number | string;
  cost: number;
  /** The user's price. */
  edited_price?: number;
  category: string;
  materialStatus: "new" | "modified" | "retained" | "custom";
  detectedColor?: DetectedColor;
  /** The user's, as Markdown. */
  notes?: string;
  source?: string;
  sourceUrl?: string;
  sourceUrls?: { name: string; url: string; cost: number }[];
  searchResults?: { source: string; url: string; sourceUrl: string; title: string }[];
  requiresLabor: boolean;
  laborCost?: number;
  edited_labor_cost?: number;
  laborBreakdown?: { hours: number; hourlyRate: number; cost: number };
  /** True once a professional is hired; until then the tools and supplies count. */
  includeLabor?: boolean;
  laborCostRevealed?: boolean;
  laborTools?: CostDiyItem[];
  laborMaterials?: CostDiyItem[];
};

export type ConfidenceDetails = {
  /** Each from 0 to 1. */
  factors?: Record<"imageQuality" | "materialIdentification" | "scopeClarity" | "pricingData", number>;
  strengths?: string[];
  uncertainties?: string[];
};

export type CostEstimate = {
  id?: string;
  totalCost: { min: number; max: number };
  /** The sign before an amount. */
  currency: string;
  materials: CostMaterialLine[];
  labor?: number | { cost: number; hours: number; description: string };
  permits: number;
  detectedChanges: string[];
  /** Text when the service could not tell its parts. */
  location: CostLocation | string;
  /** From 0 to 1. */
  confidence: number;
  confidence_details?: ConfidenceDetails;
  costSources?: Record<"materials" | "labor" | "permits" | "methodology", string>;
  toolUsed?: string;
  webUrl?: string;
  generatedAt?: string;
};

export type CostEstimateRequest = {
  /** Addresses of the pictures to compare. */
  beforeImage: string;
  afterImage: string;
  toolUsed?: string;
  additionalContext?: string;
  aiContext?: string;
  projectId?: string;
};

export type PriceRefreshResult = Pick<CostEstimate, "materials" | "totalCost" | "location" | "currency">;

export type CostReportImageParams = {
  originalImageId?: string | null;
  originalBeforeImageUrl?: string;
  savedImageId?: string;
  savedImageUrl?: string;
};

export type CostReportRequest = {
  estimate: CostEstimate & CostReportImageParams & { beforeImageUrl?: string; afterImageUrl?: string };
};

/** What is left out stays as an earlier save of the same estimate had it. */
export type SavedCostEstimate = {
  projectId: string;
  estimate: CostEstimate;
  beforeImageId?: string;
  afterImageId?: string;
  beforeImageUrl?: string;
  afterImageUrl?: string;
  toolUsed?: string;
};

/** An entry in a project's list: the estimate as it was saved, and what its card shows. */
export type SavedEstimateEntry = CostEstimate & {
  id: string;
  afterImageId: string;
  beforeImageUrl: string;
  afterImageUrl: string;
  calculatedTotal: number;
  /** Shown as it comes. */
  dateCreated: string;
};
