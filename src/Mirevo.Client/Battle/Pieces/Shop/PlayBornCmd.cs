namespace Mirevo.Client.Battle;

/// <summary>The figure on the card is to jump once.</summary>
public struct PlayBornCmd : IEntityData;
