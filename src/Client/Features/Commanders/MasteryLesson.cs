using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Who is to be taught and by whom, while the player chooses and while the lesson runs.</summary>
sealed class MasteryLesson
{
    public long Pupil { get; set; }

    /// <summary>0 for an empty place.</summary>
    public long[] Teachers { get; } = new long[MasteryRules.MostTeachers];

    /// <summary>What happens on the screen between the question and the answer.</summary>
    public Routine? Show { get; set; }

    /// <summary>What the last lesson has brought.</summary>
    public string Result { get; set; } = "";

    public bool IsRunning => Show is { IsRunning: true };

    /// <summary>The first empty place, or -1.</summary>
    public int FreePlace => Array.IndexOf(Teachers, 0);

    public IEnumerable<Commander> Present => Teachers.Select(teacher => CSPlayer.Instance.GetCommander(teacher)).OfType<Commander>();

    /// <summary>The teacher who would have to retire for the pupil's next step, if nobody else could.</summary>
    public Commander? LastColleague
    {
        get
        {
            if (CSPlayer.Instance.GetCommander(Pupil) is not { } pupil || CareerRules.Next(pupil) is not { } step)
                return null;
            var colleagues = CSPlayer.Instance.MyNation!.UsableCommanders
                .Where(one => CareerRules.Serves(CSVDataParser.Instance.Tables, step, pupil, one)).ToList();
            return colleagues.TrueForAll(one => Teachers.Contains(one.CMDID)) ? colleagues.FirstOrDefault() : null;
        }
    }

    public bool Takes(long commander) =>
        !IsRunning && commander != Pupil && !Teachers.Contains(commander) && CSPlayer.Instance.IsMyCommander(commander);

    public void Clear()
    {
        Show?.Stop();
        (Show, Pupil, Result) = (null, 0, "");
        Array.Clear(Teachers);
    }
}
