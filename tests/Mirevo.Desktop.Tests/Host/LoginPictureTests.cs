namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class LoginPictureTests : IDisposable
{
    const float EachPicture = 5;

    readonly LobbyGame _lobby = new();

    public LoginPictureTests()
    {
        ConfigManagerProcessor.LoadAllConfig();
        UILogin.CreateInstance();
    }

    static UILogin Login => UILogin.Instance!;

    Texture? Picture => _lobby.Find("BgPicture").Get<RawImage>()!.Texture;

    public void Dispose()
    {
        UILogin.DestroyInstance();
        ConfigManagerProcessor.ReleaseAllConfig();
        _lobby.Dispose();
    }

    [Fact]
    public void ALongUpdateShowsOnePictureAfterAnotherAndThenTheFirstAgain()
    {
        var own = Picture;
        Login.ShowProcess(true);
        _lobby.Run(2);
        Assert.Same(own, Picture); // short ones don't flicker
        HashSet<Texture?> seen = [own];
        for (var i = 0; i < LoginBgConfig.Instance.GetLoginBgCfg.SlideshowWorld.Length - 1; i++)
        {
            _lobby.Run(EachPicture);
            Assert.True(seen.Add(Picture));
            Assert.False(Login.Figures!.ActiveSelf);
        }
        Login.ShowProcess(false);
        _lobby.Run(2);
        Assert.Same(own, Picture);
        Assert.True(Login.Figures!.ActiveSelf);
    }

    [Fact]
    public void TheFilmBeginsWithItsMenuAndEndsWithItsSwitch()
    {
        var film = _lobby.Find("UILogin").GetBelow<UIVideoPlayer>(includeInactive: true)!.Node;
        Login.OnClickSwitchVideoMenu();
        _lobby.Run(1);
        Assert.True(film.ActiveSelf);
        _lobby.Find("FilmOn").Get<Button>()!.OnClick.Invoke();
        _lobby.Run(1);
        Assert.False(film.ActiveSelf);
        Assert.True(Login.Figures!.ActiveSelf);

        Login.OnClickSwitchVideoMenu();
        Login.OnClickSwitchVideoMenu(); // who has switched it off doesn't get it again
        Assert.False(film.ActiveSelf);
    }
}
