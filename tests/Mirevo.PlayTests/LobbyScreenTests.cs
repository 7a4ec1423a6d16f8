/*
 * Enters the lobby once, in English, then takes the same window through three sizes, checking the
 * texts and taking a picture at each.
 */
namespace Mirevo.PlayTests;

public class LobbyScreenTests
{
    [Fact]
    public void EverythingCanBeReadInAnyWindow()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(1334, 750), (1920, 1080), (1024, 768)])
        {
            player.Resize(width, height);
            player.CheckTexts();
            player.Picture($"lobby-{width}x{height}");
        }
        player.Close();
    }
}
