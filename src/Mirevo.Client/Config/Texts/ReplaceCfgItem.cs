/*
 * Holds one replacement for ChannelReplacement; items with an empty SourceStr are left out.
 */
namespace Mirevo.Client.Config;

[Authored]
public class ReplaceCfgItem
{
    public string SourceStr = "";
    public string DestStr = "";
}
