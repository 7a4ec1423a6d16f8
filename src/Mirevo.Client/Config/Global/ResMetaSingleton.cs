using System.Text;

namespace Mirevo.Client.Config;

/// <summary>
/// Settings from a packaged file or its newer copy. Members missing from the file keep their values. Reloaded whenever files
/// have changed, into the same object.
/// </summary>
[ResMetaSingleton]
public abstract class ResMetaSingleton<T> : Singleton<T> where T : ResMetaSingleton<T>, new()
{
    static readonly string _key = typeof(T).GetFirstAttr<ResourceConfigAttribute>()?.ResKey ?? "";

    public override void Initialize()
    {
        When(ResUtility.ResUpdateCallback, Reload);
        Reload();
    }

    public void Reload()
    {
        var text = ResUtility.ReadAssestBytes(_key) is { } bytes
            ? Encoding.UTF8.GetString(Utility.SelfXorCrypt(bytes, Utility.ScramblerStep)!) : "";
        if (!RecordJson.ReadOver(text, this))
            Log.Error(
                $"Can't read the settings '{_key}', so they keep their values. Check the file below content/ or install the game again.");
        OnReload();
    }

    /// <summary>Called after every load.</summary>
    protected virtual void OnReload() { }
}
