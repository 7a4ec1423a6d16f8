namespace Mirevo.Client.Social;

/// <summary>What an onlooker says, as it travels.</summary>
sealed class WatchInfo
{
    /// <summary>The content is a key, and its text gets the speaker's name.</summary>
    public bool IsSystem;

    /// <summary>The side that is talked about; <see cref="ChatMgr.PublicCamp"/> for none.</summary>
    public int Camp = ChatMgr.PublicCamp;
    public string Content = "";

    /// <summary>Words that aren't in this form are for all onlookers.</summary>
    public static WatchInfo Read(string text) =>
        RecordJson.Read(text, typeof(WatchInfo)) is WatchInfo { Content: not null } said ? said : new() { Content = text };
}
