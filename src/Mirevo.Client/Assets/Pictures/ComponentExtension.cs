using System.Collections;

namespace Mirevo.Client.Assets;

public static class ComponentExtension
{
    /// <summary>Shows an image from the game's data.</summary>
    /// <returns>False if there is none. The control doesn't change then.</returns>
    public static bool SetTextureFromGameDataSync(this RawImage raw, string res)
    {
        if (ResUtility.ReadAssestBytes(res, false) is not { } bytes)
            return false;
        raw.Texture = Texture.Load(bytes, res);
        return true;
    }

    /// <summary>Like <see cref="SetTextureFromGameDataSync"/>, without blocking. Run it as a routine.</summary>
    public static IEnumerator SetTextureFromGameData(this RawImage raw, string res, bool setNativeSize = false, Action? _callback = null)
    {
        var path = ResUtility.DataPath + res;
        if (!File.Exists(path))
            path = ResUtility.AppContentPath() + res;
        using var request = WebRequest.Get(path).Send();
        yield return request;
        if (request.Error != "")
        {
            Log.Error($"{request.Error}:{path}");
            yield break;
        }
        raw.Texture = request.ToTexture();
        if (setNativeSize)
            raw.SetNativeSize();
        _callback?.Invoke();
    }

    public static void SetAlpha(this Graphic graphic, float value)
    {
        if (graphic.Color.A != value)
            graphic.Color = graphic.Color.WithAlpha(value);
    }
}
