/** How far the forecast looks: along the queue, and into the turns to come. */
export const FORECAST_QUEUE = 3;
export const FORECAST_TURNS = 7;
