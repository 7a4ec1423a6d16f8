using Google.Protobuf;

namespace Mirevo.Client.App;

/// <summary>
/// Asks the lobby server. Until the answer is there the screen is locked, and whatever fails is told to the player. A question is never
/// dropped: those that follow each other are all sent.
/// </summary>
public static class Hall
{
    /// <summary>Seconds to wait for an answer.</summary>
    const float Patience = 8;

    /// <param name="done">
    /// The server agrees. Runs even if the window that asked has closed meanwhile, because what the answer brings has to be kept.
    /// </param>
    /// <param name="refused">The server doesn't. Takes the place of the text for its reason.</param>
    /// <param name="ended">Always, and last: with the whole answer, or null if none came.</param>
    /// <param name="quiet">Nobody waits for it: the screen stays free, and failures aren't shown.</param>
    public static void Ask<TAnswer>(IMessage request, Action<TAnswer> done, Action<RESULT>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, float patience = Patience) where TAnswer : class, IMessage
    {
        var id = MsgField.RequestOf(request);
        var field = MsgField.AnswerTo(id);
        if (field?.Field.MessageType.ClrType != typeof(TAnswer))
            throw new ArgumentException($"{id} isn't answered with {typeof(TAnswer).Name}.");
        Send(new CSTcpMsg(id, request), answer =>
        {
            if (field.Get(answer) is not TAnswer message)
                return false;
            done(message);
            return true;
        }, refused, ended, quiet, patience);
    }

    /// <summary>For an answer that says no more than yes.</summary>
    /// <inheritdoc cref="Ask{TAnswer}(IMessage, Action{TAnswer}, Action{RESULT}, CSTcpMsg.Callback, bool, float)"/>
    public static void Ask(IMessage request, Action? done = null, Action<RESULT>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, float patience = Patience) =>
        Ask(new CSTcpMsg(MsgField.RequestOf(request), request), done, refused, ended, quiet, patience);

    /// <summary>For the few requests that say no more than their name.</summary>
    /// <inheritdoc cref="Ask{TAnswer}(IMessage, Action{TAnswer}, Action{RESULT}, CSTcpMsg.Callback, bool, float)"/>
    public static void Ask(CSMsgID request, Action? done = null, Action<RESULT>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, float patience = Patience) =>
        Ask(new CSTcpMsg(request), done, refused, ended, quiet, patience);

    static void Ask(CSTcpMsg question, Action? done, Action<RESULT>? refused, CSTcpMsg.Callback? ended, bool quiet, float patience) =>
        Send(question, _ =>
        {
            done?.Invoke();
            return true;
        }, refused, ended, quiet, patience);

    /// <param name="take">Returns false if the answer can't be read.</param>
    static void Send(CSTcpMsg question, Func<CSTcpMsg, bool> take, Action<RESULT>? refused, CSTcpMsg.Callback? ended, bool quiet, float patience)
    {
        if (!quiet)
            UIScreenLock.Add(question, patience, bShow: true);
        HallConnector.Send(question, answer =>
        {
            if (!quiet)
                UIScreenLock.Remove(question);
            try
            {
                if (answer == null)
                    TellSilence();
                else if (answer.Rsp.ErrCode != RESULT.Success)
                    Refuse(answer.Rsp.ErrCode);
                else if (!take(answer))
                    Refuse(RESULT.Fail);
            }
            finally
            {
                ended?.Invoke(answer);
            }
        }, patience);

        void TellSilence()
        {
            if (!quiet)
                UIPopupTips.ShowTimeOut();
        }

        void Refuse(RESULT code)
        {
            if (refused != null)
                refused(code);
            else if (!quiet)
                Refusals.Show(code);
        }
    }
}
