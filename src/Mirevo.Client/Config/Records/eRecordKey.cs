/*
 * Keys of the values that RecordMgr remembers within one screen's group.
 */
namespace Mirevo.Client.Config;

public enum eRecordKey
{
    ChatPanel = 0,
}
