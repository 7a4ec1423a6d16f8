namespace Mirevo.BattleCore;

/// <summary>One share slot of a team member: the piece shown in it and the copy that fights for the partner.</summary>
public readonly record struct ShareSlot(int SourceHandle, int ShadowHandle);
