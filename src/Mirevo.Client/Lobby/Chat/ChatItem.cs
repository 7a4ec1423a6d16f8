namespace Mirevo.Client.Lobby;

/// <summary>A row of the chat. The first one of a kind is the template, and measures the messages.</summary>
public abstract class ChatItem : Component
{
    const float TimeHeight = 28;

    /// <summary>Above the message; only after a pause.</summary>
    public Text TxtTime;

    /// <summary>Everything below the time.</summary>
    public RectNode Body;

    public abstract bool IsFor(in ChatMsgData message);

    public float Measure(in ChatMsgData message) => MeasureBody(message) + (message.NeedShowTime ? TimeHeight : 0);

    public void Show(in ChatMsgData message)
    {
        TxtTime.Node.SetActive(message.NeedShowTime);
        if (message.NeedShowTime)
            TxtTime.Content = ChatMgr.GetHistoyTimeCountent(message.SendTime);
        Body.Fill(top: message.NeedShowTime ? TimeHeight : 0);
        ShowBody(message);
    }

    protected abstract float MeasureBody(in ChatMsgData message);

    protected abstract void ShowBody(in ChatMsgData message);
}
