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

    /// <summary>The answer being handled is an old one: the last login has already brought what it gives and takes.</summary>
    public static bool IsKnown { get; private set; }

    /// <param name="done">
    /// The server agrees. Runs even if the window that asked has closed meanwhile, because what the answer brings has to be kept.
    /// </param>
    /// <param name="refused">The server doesn't. Takes the place of the text for the answer's reason.</param>
    /// <param name="ended">Always, and last: with the whole answer, or null if none came.</param>
    /// <param name="quiet">Nobody waits for it: the screen stays free, and failures aren't shown.</param>
    /// <param name="once">It costs something. If the answer gets lost, the server is asked once more, and repeats what it has said.</param>
    public static void Ask<TAnswer>(IMessage request, Action<TAnswer> done, Action<CSRspBody>? refused = null,
        CSTcpMsg.Callback? ended = null, bool quiet = false, bool once = false, float patience = Patience) where TAnswer : class, IMessage
    {
        var id = MsgField.RequestOf(request);
        var field = MsgField.AnswerTo(id);
        if (field?.Message != typeof(TAnswer))
            throw new ArgumentException($"{id} isn't answered with {typeof(TAnswer).Name}.");
        Send(new CSTcpMsg(id, request), answer =>
        {
            if (field.Get(answer) is not TAnswer message)
                return false;
            done(message);
            return true;
        }, refused, ended, quiet, once, patience);
    }

    /// <summary>For an answer that says no more than yes.</summary>
    /// <inheritdoc cref="Ask{TAnswer}(IMessage, Action{TAnswer}, Action{CSRspBody}, CSTcpMsg.Callback, bool, bool, float)"/>
    public static void Ask(IMessage request, Action? done = null, Action<CSRspBody>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, bool once = false, float patience = Patience) =>
        Ask(new CSTcpMsg(MsgField.RequestOf(request), request), done, refused, ended, quiet, once, patience);

    /// <summary>For the few requests that say no more than their name.</summary>
    /// <inheritdoc cref="Ask{TAnswer}(IMessage, Action{TAnswer}, Action{CSRspBody}, CSTcpMsg.Callback, bool, bool, float)"/>
    public static void Ask(CSMsgID request, Action? done = null, Action<CSRspBody>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, bool once = false, float patience = Patience) =>
        Ask(new CSTcpMsg(request), done, refused, ended, quiet, once, patience);

    /// <summary>For a message that another request carries too.</summary>
    /// <inheritdoc cref="Ask{TAnswer}(IMessage, Action{TAnswer}, Action{CSRspBody}, CSTcpMsg.Callback, bool, bool, float)"/>
    public static void Ask(CSTcpMsg question, Action? done = null, Action<CSRspBody>? refused = null, CSTcpMsg.Callback? ended = null,
        bool quiet = false, bool once = false, float patience = Patience) =>
        Send(question, _ =>
        {
            done?.Invoke();
            return true;
        }, refused, ended, quiet, once, patience);

    /// <param name="take">Returns false if the answer can't be read.</param>
    static void Send(CSTcpMsg question, Func<CSTcpMsg, bool> take, Action<CSRspBody>? refused, CSTcpMsg.Callback? ended, bool quiet,
        bool once, float patience)
    {
        var canRepeat = once;
        if (once)
            question.Req.Once = (ulong)Random.Shared.NextInt64(1, long.MaxValue);
        if (!quiet)
            UIScreenLock.Add(question, once ? 2 * patience : patience, bShow: true);
        HallConnector.Send(question, End, patience);

        void End(CSTcpMsg? answer)
        {
            if (answer == null && canRepeat && HallConnector.IsWanted)
            {
                canRepeat = false;
                HallConnector.Send(question, End, patience);
                return;
            }
            if (!quiet)
                UIScreenLock.Remove(question);
            IsKnown = answer?.Rsp.IsKnown == true;
            try
            {
                if (answer == null)
                    TellSilence();
                else if (answer.Rsp.ErrCode != RESULT.Success)
                    Refuse(answer.Rsp);
                else if (!take(answer))
                {
                    answer.Rsp.ErrCode = RESULT.Fail; // it can't be read
                    Refuse(answer.Rsp);
                }
            }
            finally
            {
                IsKnown = false;
                ended?.Invoke(answer);
            }
        }

        void TellSilence()
        {
            if (!quiet)
                UIPopupTips.ShowTimeOut(once ? "Common_LookIntoBag" : "Common_TimeOut");
        }

        void Refuse(CSRspBody reply)
        {
            if (refused != null)
                refused(reply);
            else if (!quiet)
                Refusals.Show(reply.ErrCode);
        }
    }
}
