using Mirevo.Engine;

namespace Mirevo.PlayTests;

/// <summary>Touches the package that all games here read, so it plays alone.</summary>
[Collection(nameof(ReloadTests)), CollectionDefinition(nameof(ReloadTests), DisableParallelization = true)]
public class ReloadTests
{
    [Fact]
    public void AWindowOpensAnewWhenTheContentWasPackedAgain()
    {
        using var player = new Player("--show", "UIPopupRules");
        player.WaitFor("BtnClose");
        var before = Rest(player);
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("BtnClose");
        File.SetLastWriteTimeUtc(Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "files.txt"), DateTime.UtcNow);
        player.WaitFor("BtnClose");
        Assert.Equal(before, Rest(player));
        player.Close();
    }

    /// <summary>The picture when nothing moves any more.</summary>
    static byte[] Rest(Player player)
    {
        byte[] last, next = [];
        player.Until(() =>
        {
            (last, next) = (next, File.ReadAllBytes(player.Picture("reload")));
            return last.SequenceEqual(next);
        }, "the window to rest");
        return next;
    }
}
