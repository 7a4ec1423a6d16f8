namespace Mirevo.Client.Tests.Lobby;

public class WorkshopReplyTests
{
    /// <summary>Networks with a page of their own, and catalogues that have changed, must not break a window.</summary>
    [Theory]
    [InlineData("<html>Please log in</html>", null)]
    [InlineData("", null)]
    [InlineData("[]", null)]
    [InlineData("null", null)]
    [InlineData("""{"code":500,"message":"busy","data":{"list":[1]}}""", null)]
    [InlineData("""{"code":200,"data":null}""", null)]
    [InlineData("""{"code":200,"data":[]}""", null)]
    [InlineData("""{"code":200,"data":{"list":"many"}}""", null)]
    [InlineData("""{"code":"200","data":{"list":[101,102]}}""", "101 102")]
    [InlineData("""{"code":200,"data":{"list":[101,null]}}""", "101")]
    public void OnlyWhatCanBeReadIsTaken(string answer, string? maps)
    {
        var reply = WorkshopReply.Read(answer);
        var found = reply.IsDone ? reply.Get<int[]>("list", out _) : null;
        Assert.Equal(maps, found == null ? null : string.Join(' ', found));
    }

    [Fact]
    public void NullsLeaveRecordsAsTheyBegin()
    {
        var map = WorkshopReply.Read(
            """{"code":200,"data":{"id":7,"version":"new","score":45,"online":2,"name":null,"tagList":null,"authorInfo":null,"subList":[null,{"id":3}]}}""").Get<WorkshopMapDetailInfo>("", out _)!;
        var shown = WorkshopUtility.ConvertWorkshopMapDetailInfo(map, new())!;
        Assert.Equal((7, 0f, 4.5f, false, "", 0, 1, ""),
            (shown.Id, shown.BaseData.Version, shown.BaseData.Score, shown.BaseData.Online, shown.BaseData.Name,
                shown.BaseData.TagDatas.Length, shown.BaseData.WorkshopSubModeDatas.Length, shown.AuthorData.NickName));
    }
}
