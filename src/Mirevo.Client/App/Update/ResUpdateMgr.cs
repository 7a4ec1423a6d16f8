namespace Mirevo.Client.App;

/// <summary>Owns the updater of the installed resources.</summary>
[AutoCreateSingleton]
public class ResUpdateMgr : Singleton<ResUpdateMgr>
{
    /// <summary>Fields of a line in a list of files: name, digest, size, class.</summary>
    public const int FileListSplitLength = 4;

    public CompatibleResUpdate CompatibleUpdater => field ??= new CompatibleResUpdate();

    public ResCombineHandler CombineHandler { get; } = new();

    public ResRoutineCombineHandler RoutineCombineHandler { get; } = new();
}
