namespace Mirevo.Client.Social;

/// <summary>A row of a guild list.</summary>
[Pending]
public abstract class UIGuildListItemBase : Component;
