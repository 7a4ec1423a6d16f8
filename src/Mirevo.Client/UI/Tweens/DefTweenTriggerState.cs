/*
 * Gives the name by which groups are matched to states; UserDefine with an empty define stays
 * "UserDefine".
 */
namespace Mirevo.Client.UI;

[Authored]
public class DefTweenTriggerState
{
    public eDefTweenState state;

    /// <summary>The name for <see cref="eDefTweenState.UserDefine"/>.</summary>
    public string define = "";

    public string TriggerState => state == eDefTweenState.UserDefine && define is { Length: > 0 } ? define : state.ToString();
}
