using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Reports performance and login steps to the host's usage record. Used by the publishing platform's edition.</summary>
public static class ApmAgent
{
    /// <summary>Latency comes in every second; it is reported once in this many milliseconds.</summary>
    const int LatencyInterval = 60_000;

    static string _openId = "";

    public static void Start(string id)
    {
        Note("ApmStart", "id", id);
        RenderLevelManager.Instance.Changed.Add(NoteQuality);
        NoteQuality();
    }

    /// <summary>The player's id on the platform.</summary>
    public static void SetOpenId(string openId) => _openId = openId;

    public static void UpdateNetLatency(int milliseconds)
    {
        if (Util.OperateCD.IsOperate("__apm_latency_", LatencyInterval))
            Note("ApmLatency", "ms", $"{milliseconds}");
    }

    /// <summary>Starts a process of several steps, each reported with <see cref="PostStep"/>.</summary>
    public static void BeginSteps(string category) => Note("ApmStepBegin", "category", category);

    /// <param name="isReached">False for a step that failed.</param>
    public static void PostStep(string category, int stepId, bool isReached, string name, string detail) =>
        Note("ApmStep", "category", category, "step", $"{stepId}", "status", isReached ? "success" : "failed",
            "stepName", name, "detail", detail);

    /// <summary>Two digits of the code count from 1: graphics quality and frame rate.</summary>
    static void NoteQuality() =>
        Note("ApmQuality", "code",
            $"{1011 + 10 * (int)RenderLevelManager.Instance.CurLevel + (int)RenderLevelManager.Instance.CurRateLevel}");

    static void Note(string name, params string[] pairs) =>
        PlatformBridge.Try(() => HostApi.Do(HostCalls.usageEvent, name, new JsonArray([.. pairs, "player", _openId])));
}
