namespace Mirevo.Desktop;

/// <summary>Starts just enough of the client for widgets to find their pictures, texts and templates, without a login.</summary>
static class Backstage
{
    static readonly HashSet<Node> _kept = [];

    public static void Open()
    {
        if (ABLoader.HasInstance)
            return;
        HostApi.Host ??= new DesktopHost(static _ => { }); // has no calls, so that every default is used
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        GlyphStore.TimePerFrame = double.MaxValue;
        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
        UISystem.CreateInstance();
        AudioManager.CreateInstance();
        Films.Install();
        Util.SetSvrUtcTime(DateTimeOffset.UtcNow.ToUnixTimeSeconds()); // there is no server to send it
        ToolBarKeeper.CreateInstance();
        _ = Localization.CurrentLanguage; // load texts now, because some windows close when they change
        _kept.UnionWith(Scenes.Roots.SelectMany(static root => root.Children.Prepend(root)));
    }

    /// <summary>Removes everything shown so far. All windows of the game share one root.</summary>
    public static void Clear()
    {
        LobbyShow.Leave();
        SceneObjectPoolMgr.ClearAll();
        foreach (var root in Scenes.Roots.ToArray())
            foreach (var node in _kept.Contains(root) ? root.Children.ToArray() : [root])
                if (!_kept.Contains(node))
                    node.DestroyNow();
    }

    public static Node Template(string name) => WindowShow.Template("Gallery/" + name);
}
