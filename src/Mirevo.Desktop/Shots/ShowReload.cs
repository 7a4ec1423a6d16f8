namespace Mirevo.Desktop;

/// <summary>Rebuilds the shown object whenever the content has been rebuilt.</summary>
sealed class ShowReload : Component
{
    const int FramesBetweenLooks = 20;

    static readonly string package = Path.Combine(Utility.StreamingAssetsPath, "files.txt");

    DateTime packed = File.GetLastWriteTimeUtc(package);

    public string Shown { get; set; } = "";

    protected override void HookUpdate()
    {
        if (Time.Frame % FramesBetweenLooks != 0 || File.GetLastWriteTimeUtc(package) is var now && now == packed)
            return;
        packed = now;
        Backstage.Clear();
        Sources.Forget();
        EngineResLoader.UnloadAllAsset();
        ABLoader.Instance.UnloadAllAssets();
        ABLoader.Instance.Reload();
        Showcase.Open(Shown);
    }
}
