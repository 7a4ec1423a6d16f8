namespace Mirevo.Client.Battle;

/// <summary>On which side of its target a bubble stands.</summary>
public enum GuideTipType { Top, Bottom }
