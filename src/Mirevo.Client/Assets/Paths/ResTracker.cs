using System.Diagnostics;
using System.Text;

namespace Mirevo.Client.Assets;

/// <summary>Debugging aid that finds out who still holds a resource: add a trace wherever it is acquired.</summary>
public class ResTracker(string resName)
{
    readonly HashSet<string> _usedRefrences = [];

    public void PushTrace(string spName)
    {
        var text = new StringBuilder(spName).Append('\n');
        foreach (var frame in new StackTrace(skipFrames: 1, fNeedFileInfo: true).GetFrames())
            text.Append($"{frame.GetFileName()} {frame.GetMethod()}\n");
        _usedRefrences.Add(text.ToString());
    }

    /// <summary>Logs all places that haven't released it.</summary>
    public void CheckedTrace()
    {
        if (_usedRefrences.Count == 0)
            return;
        Log.Error(resName + " 存在未释放的地方 \n");
        foreach (var text in _usedRefrences)
            Log.Error($"引用地方 {text}\n");
    }

    public void Clear() => _usedRefrences.Clear();
}
