using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Watches how the game runs, for the publishing platform's edition. What it sees goes to the host's record of use.</summary>
public static class ApmAgent
{
    /// <summary>Milliseconds between two notes of the latency, which is told every second.</summary>
    const int LatencyInterval = 60_000;

    static string _openId = "";

    public static void Start(string id) => Note("ApmStart", "id", id);

    /// <summary>The player, as the platform knows him.</summary>
    public static void SetOpenId(string openId) => _openId = openId;

    public static void UpdateNetLatency(int milliseconds)
    {
        if (Util.OperateCD.IsOperate("__apm_latency_", LatencyInterval))
            Note("ApmLatency", "ms", $"{milliseconds}");
    }

    /// <summary>A longer way begins; its steps follow.</summary>
    public static void BeginSteps(string category) => Note("ApmStepBegin", "category", category);

    /// <param name="isReached">False for a step that failed.</param>
    public static void PostStep(string category, int stepId, bool isReached, string name, string detail) =>
        Note("ApmStep", "category", category, "step", $"{stepId}", "status", isReached ? "success" : "failed", "stepName", name, "detail", detail);

    static void Note(string name, params string[] pairs) =>
        PlatformBridge.Try(() => HostApi.Do(HostCalls.usageEvent, name, new JsonArray([.. pairs, "player", _openId])));
}
