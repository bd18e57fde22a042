using System.Text;

namespace Larkon.Client.Tests;

public sealed class NoticeTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_time_the_next_notice_runs_with_all_its_parts()
    {
        var notices = CSNoticeManager.Instance;
        notices.Set_Parsing_KXNotice(Encoding.UTF8.GetBytes("""
            ﻿{ "par_01": 0, "par_02": 0, "par_03": 0, "notices": [
              { "notice_01": "a", "notice_02": "b", "notice_03": "-", "notice_04": "never", "notice_05": "-" },
              { "notice_01": 1, "notice_02": 2, "notice_03": 3, "notice_04": 4, "notice_05": 5 } ] }
            """));
        notices.Set_Parsing_KXNotice("""{ "notices": [ { "notice_01": "half" } ] }"""u8.ToArray());

        Assert.Equal(["ab", "12345", "ab"], Enumerable.Range(0, 3).Select(_ => Run()));
        notices.PlusScrollNoticeElementIndex();
        Assert.Equal("2345", Run());
        notices.PlusScrollNoticeIndex();
        Assert.Equal("12345", Run());

        string Run()
        {
            notices.IsScrollNotice = true;
            var all = "";
            while (notices.GetString_ScrollNotice() is { } text)
                all += text;
            return all;
        }
    }
}
