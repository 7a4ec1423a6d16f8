namespace Mirevo.Client.Battle;

/// <summary>Where a piece is.</summary>
public enum ChessmanCardState { InShop, OnHand, InBattle, AssembleSource, InMailBox }
