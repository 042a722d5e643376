/**
 * Customers and adventurers are numbered separately, and their numbers overlap. The optional mark lets plain
 * numbers in, but keeps one kind from being handed over as the other.
 */
export type CustomerId = number & { readonly idOf?: 'customer' };
export type AdventurerId = number & { readonly idOf?: 'adventurer' };
export type SwordId = number & { readonly idOf?: 'sword' };
export type MaterialId = number & { readonly idOf?: 'material' };
export type RecipeId = number & { readonly idOf?: 'recipe' };
export type QuestId = number & { readonly idOf?: 'quest' };

/** A half-month turn, counted from 1. Fields and tables call it a "day". */
export type Turn = number;
