namespace Mirevo.Client.App;

/// <summary>Runs one repair of the resources at a time.</summary>
[AutoCreateSingleton]
public class ResFixMgr : Singleton<ResFixMgr>
{
    /// <summary>The current or last repair; null before the first.</summary>
    public ResFix? CurrentFix { get; private set; }

    /// <inheritdoc cref="ResFix.Fix"/>
    public void Fix(ResFixType type, Action<long, long, bool>? progress)
    {
        if (CurrentFix is { IsFinishFix: false })
        {
            Log.Error("请等待修复完毕再试");
            return;
        }
        if (type == ResFixType.Cache)
            CurrentFix = new ResCachFix();
        CurrentFix?.Fix(progress);
    }
}
