using Mirevo.Client.Assets;
using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Assets;

/// <summary>Tables and templates out of the package.</summary>
sealed class AssetBenchmarks : IBenchmarkGroup
{
    const int Rounds = 1000;

    /// <summary>Less than one forgotten object a round.</summary>
    const int Slack = 16;

    public string Name => "assets";

    public void Run(Report report)
    {
        GamePackage.Open();
        TableReads.Run(report);

        for (var i = 0; i < Rounds / 10; i++)
            LoadAndRelease();
        var before = Memory();
        for (var i = 0; i < Rounds; i++)
            LoadAndRelease();
        var kept = Memory() - before;
        report.Limit("Memory kept by loading and releasing a window's template 1,000 times", kept, "bytes", Rounds * Slack);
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
