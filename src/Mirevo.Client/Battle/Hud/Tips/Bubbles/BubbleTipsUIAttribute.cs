namespace Mirevo.Client.Battle;

/// <summary>Marks the bubbles that <see cref="UIBubbleTips"/> finds by itself.</summary>
public sealed class BubbleTipsUIAttribute : TypeRegisterAttribute;
