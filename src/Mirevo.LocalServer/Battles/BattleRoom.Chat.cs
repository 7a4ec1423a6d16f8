namespace Mirevo.LocalServer.Battles;

sealed partial class BattleRoom
{
    const int MostRemembered = 100;

    /// <summary>The newest lines, for those who come back or come to watch. Belongs to the room's thread.</summary>
    readonly Queue<CSNtfPvpChat> _said = [];

    /// <summary>To all, or to the speaker's side.</summary>
    public void Say(CSNtfPvpChat line)
    {
        _thread.Post(() =>
        {
            if (_said.Count == MostRemembered)
                _said.Dequeue();
            _said.Enqueue(line);
        });
        if (line.ChatType == CHATTYPE.Camp)
            NotifyCamp(Players[(int)line.Index].Camp, CSMsgID.NtfPvpChat, line);
        else
            Notify(CSMsgID.NtfPvpChat, line);
    }

    /// <param name="camp">Null for somebody without a side.</param>
    void Repeat(Link link, uint? camp)
    {
        var missed = _said.Where(line => line.ChatType != CHATTYPE.Camp || Players[(int)line.Index].Camp == camp).ToArray();
        if (missed.Length > 0)
            link.Notify(CSMsgID.NtfHistoyChatMsg, new CSNtfHistoryChatMsg { PvpChat = { missed } });
    }
}
