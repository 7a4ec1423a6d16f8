namespace Mirevo.Client.Lobby;

/// <summary>A row of the friends panel: a player, or the title of a group.</summary>
/// <param name="UserId">Empty for a title.</param>
/// <param name="Title">Empty for a player.</param>
public readonly record struct SocialEntry(GroupType Group, string UserId, string Title = "", bool IsOpen = false);
