namespace Mirevo.Desktop;

/// <summary>Rebuilds the shown object whenever the content has been rebuilt.</summary>
sealed class ShowReload : Component
{
    const int FramesBetweenLooks = 20;

    static readonly string _package = Path.Combine(Utility.StreamingAssetsPath, "files.txt");

    DateTime _packed = File.GetLastWriteTimeUtc(_package);

    public string Shown { get; set; } = "";

    protected override void HookUpdate()
    {
        if (Time.Frame % FramesBetweenLooks != 0 || File.GetLastWriteTimeUtc(_package) is var now && now == _packed)
            return;
        _packed = now;
        Backstage.Clear();
        Sources.Forget();
        EngineResLoader.UnloadAllAsset();
        ABLoader.Instance.UnloadAllAssets();
        ABLoader.Instance.Reload();
        Showcase.Open(Shown);
    }
}
