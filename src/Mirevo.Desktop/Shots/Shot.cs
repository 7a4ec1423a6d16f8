using Mirevo.Client.Config;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>Draws one thing alone into a picture file, at a moment that is the same every time.</summary>
static class Shot
{
    const float Step = 1 / 30f;

    public static int Take(Options options)
    {
        var now = 0.0;
        Time.Clock = () => now;
        Time.TargetRate = 0;
        if (options.IsRich) (Gpu.IsSoftware, Quality.Index) = (false, 3);

        if (!Showcase.Build(options.Shot!)) return Showcase.Unknown(options.Shot!);
        if (options.Language != null) Localization.SetLanguage(SystemLanguage.Of(options.Language));
        Picture? picture = null;
        Frame.On(FrameStep.Captures, () => picture = Screen.Capture());
        for (var frame = 0; frame <= options.Moment / Step; frame++)
        {
            now += Step;
            Frame.Run();
        }
        File.WriteAllBytes(options.Picture, picture!.ToPng());
        return 0;
    }
}
