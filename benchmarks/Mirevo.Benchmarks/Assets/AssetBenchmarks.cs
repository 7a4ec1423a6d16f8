using Mirevo.Client.Assets;
using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Assets;

/// <summary>Tables and templates out of the package.</summary>
sealed class AssetBenchmarks : IBenchmarkGroup
{
    const int Rounds = 200;

    /// <summary>Bytes a round. One forgotten template is a thousand times as much.</summary>
    const int Slack = 100;

    public string Name => "assets";

    public void Run(Report report)
    {
        GamePackage.Open();
        TableReads.Run(report);

        Kept(); // these rounds still give back what opening the package has left, and would hide what later ones keep
        var kept = Kept();
        report.Limit($"Memory kept by loading and releasing a window's template {Rounds} times", kept, "bytes", Rounds * Slack);
    }

    static long Kept()
    {
        var before = Memory();
        for (var i = 0; i < Rounds; i++)
            LoadAndRelease();
        return Memory() - before;
    }

    static long Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        LoadAndRelease(); // what the finalizers found is freed with the next load
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    /// <summary>Also lets go of the bundles, so that the next round reads them again.</summary>
    static void LoadAndRelease()
    {
        if (EngineResLoader.LoadAsset(UIPopupDialog.ResKey) == null)
            throw new InvalidOperationException($"The template '{UIPopupDialog.ResKey}' is missing.");
        EngineResLoader.UnloadAsset(UIPopupDialog.ResKey);
        var sweep = ABLoader.Instance.UnloadUnusedAssets()!;
        while (!sweep.IsOver)
            Frame.Run();
    }
}
