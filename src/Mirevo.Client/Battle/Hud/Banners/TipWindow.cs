namespace Mirevo.Client.Battle;

/// <summary>Kinds of banners.</summary>
public enum TipWindow { GameStart, Round, BattleStart, Win, Fail, Drew }
