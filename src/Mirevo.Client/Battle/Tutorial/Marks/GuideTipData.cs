namespace Mirevo.Client.Battle;

/// <summary>What a <see cref="GuideBubbleTip"/> says, and where.</summary>
public record GuideTipData(GuideTipType TipType, Node Target, string Content);
