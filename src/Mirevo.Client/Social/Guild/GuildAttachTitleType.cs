namespace Mirevo.Client.Social;

/// <summary>The lists of the guild windows.</summary>
[Pending]
public enum GuildAttachTitleType;
