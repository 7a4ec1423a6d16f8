/*
 * Tests the displays of connection quality: one icon with four pictures, a row of three bars, and
 * a ping text with a colour. Each test feeds in delays on both sides of a limit and turns what is
 * shown into a short string or list, so that one comparison covers the whole series.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class DeviceTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    T Add<T>() where T : Component, new() => Stage.Add(typeof(T).Name, _stage.Root).Add<T>();

    [Fact]
    public void MobileLinkIsOnePictureOfFour()
    {
        var state = Add<UIFreeFlowWifiState>();
        (state.Icon, state.Sprites) = (Add<Image>(), [.. Enumerable.Range(0, 4).Select(_ => new Sprite(new Texture(new Picture(1, 1))))]);
        state.Init();
        var seen = "";
        foreach (var delay in (float[])[99, 100, 199, 200])
        {
            state.RefreshState(delay);
            // Adds the index of the shown picture: 99 gives 0, 100 and 199 give 1, 200 gives 2.
            seen += Array.IndexOf(state.Sprites, state.Icon.Sprite);
        }
        state.SetOniline(false);
        // Offline wins over a good delay: 10 would give picture 0 but picture 3 is shown.
        state.RefreshState(10);
        Assert.Equal("01123", seen + Array.IndexOf(state.Sprites, state.Icon.Sprite));
    }

    [Theory]
    [InlineData(250, "++-")]
    [InlineData(2000, "---")]
    [InlineData(149, "+++")]
    public void BarsGoOutWithTheDelay(float delay, string lit)
    {
        var status = Add<UIWifiStatus>();
        status.StatusImages = [Add<Image>(), Add<Image>(), Add<Image>()];
        status.Init();
        status.SetOniline(true);
        status.RefreshState(delay);
        // Lit bars become '+': three at 149, two at 250 and none at 2000.
        Assert.Equal(lit, string.Concat(status.StatusImages.Select(bar => bar!.Node.ActiveSelf ? '+' : '-')));
    }

    [Fact]
    public void PingHasAColourAndAnEnd()
    {
        var control = Stage.Add("control", _stage.Root);
        control.SetActive(false); // nobody has connected it
        var corner = control.Add<UIPowerWifiControl>();
        corner.TxtPing = Add<Text>();
        var seen = new List<string>();
        foreach (var ping in (int[])[109, 110, 199, 200, 1001])
        {
            corner.ShowPing(ping);
            seen.Add($"{corner.TxtPing.Content} {Array.IndexOf(corner.PingColor, corner.TxtPing.Color)}");
        }
        // The colour changes at exactly 110 and 200. At 1001 the number gives way to "?", while
        // the colour stays the last one.
        Assert.Equal(["109ms 0", "110ms 1", "199ms 1", "200ms 2", "? 2"], seen);
    }
}
