namespace Mirevo.Client.App;

/// <summary>Paths of the pictures that change while something long is under way, by edition.</summary>
public class LoginBackgroundCfg
{
    public string[] SlideshowOrsk = [];
    public string[] SlideshowWorld = [];
    public string[] SlideshowCB = [];
}
