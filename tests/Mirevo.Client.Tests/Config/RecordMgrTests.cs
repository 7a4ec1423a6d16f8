/*
 * Checks how RecordMgr stores values by record name and key, converts them on reading, and drops
 * them when a screen or an account changes.
 */
namespace Mirevo.Client.Tests.Config;

[Collection(nameof(Game))]
public sealed class RecordMgrTests : IDisposable
{
    const eRecordName Hall = eRecordName.HallMain;
    const eRecordKey Chat = eRecordKey.ChatPanel;

    readonly Game _game = new();

    static RecordMgr Records => RecordMgr.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ValuesComeBackAndNonsenseGivesTheDefault()
    {
        Assert.Equal((4, false), (Records.GetInt(Hall, Chat, out var found, 4), found));
        Records.SetInt(Hall, Chat, 3);
        Assert.Equal(3f, Records.GetFloat(Hall, Chat, out _));
        // The stored 3 reads as false, not as the default.
        Assert.False(Records.GetBool(Hall, Chat, out _, true));
        Records.SetString(Hall, Chat, "x");
        // Text that is no number gives the default, though found is true.
        Assert.Equal((4, true), (Records.GetInt(Hall, Chat, out found, 4), found));
        Assert.True(Records.GetBool(Hall, Chat, out _, true));
    }

    [Fact]
    public void ScreenForgetsUnlessMarkedAndAnotherAccountAlways()
    {
        Records.SetBool(Hall, Chat, true);
        // The mark keeps the record through RemoveRecord.
        Records.SetRemoveTag(Hall, true);
        Records.RemoveRecord(Hall);
        Assert.True(Records.GetBool(Hall, Chat, out _));
        Records.SetAccount("");
        Assert.True(Records.GetBool(Hall, Chat, out _));
        // Another account drops even marked records, and the mark with them: the RemoveRecord
        // below works again. The empty name before it changed nothing.
        Records.SetAccount("anna");
        Assert.False(Records.GetBool(Hall, Chat, out _));
        Records.SetBool(Hall, Chat, true);
        Records.RemoveRecord(Hall);
        Assert.False(Records.GetBool(Hall, Chat, out _));
    }
}
