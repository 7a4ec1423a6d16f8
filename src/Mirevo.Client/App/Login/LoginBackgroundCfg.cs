namespace Mirevo.Client.App;

/// <summary>Pictures shown in turn while the login takes long, by edition.</summary>
public class LoginBackgroundCfg
{
    public string[] SlideshowOrsk = [];
    public string[] SlideshowWorld = [];
    public string[] SlideshowCB = [];
}
