using System.Diagnostics;

namespace Mirevo.Client.Framework;

/// <summary>Lets through the diagnosis of chosen classes, under a debugger only.</summary>
public class DebugFilter
{
    readonly List<LogScript> _enabled = [LogScript.FcChangeSkill, LogScript.FnChangeSkill];

    public bool CheckScriptNeedDebug(Type? type) =>
        Debugger.IsAttached && Enum.TryParse<LogScript>(type?.Name, ignoreCase: true, out var script) && _enabled.Contains(script);

    /// <param name="needcheck">False lets it through from anywhere.</param>
    public void Log(Type? type, string text, bool needcheck = true)
    {
        if (!needcheck || CheckScriptNeedDebug(type))
            DebugLogger.Log(text);
    }
}
