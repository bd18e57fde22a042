using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The pupil and the teachers whom the player has selected, and the lesson while it runs.</summary>
sealed class MasteryLesson
{
    public long Pupil { get; set; }

    /// <summary>The ids of the teachers; 0 for an empty place.</summary>
    public long[] Teachers { get; } = new long[MasteryRules.MostTeachers];

    /// <summary>The animation of the lesson, from the question to the server's answer.</summary>
    public Routine? Show { get; set; }

    /// <summary>The pupil's level when the lesson began.</summary>
    public long LevelBefore { get; set; }

    /// <summary>Whether the lesson is over, and its result is shown until the player begins to prepare the next one.</summary>
    public bool HasResult { get; set; }

    public bool IsRunning => Show is { IsRunning: true };

    /// <summary>The index of the first empty place; -1 for none.</summary>
    public int FreePlace => Array.IndexOf(Teachers, 0);

    public IEnumerable<Commander> Present => Teachers.Select(teacher => CSPlayer.Instance.GetCommander(teacher)).OfType<Commander>();

    /// <summary>A teacher who could retire for the pupil's next great step, if nobody but the teachers could; otherwise null.</summary>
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
        (Show, Pupil, HasResult) = (null, 0, false);
        Array.Clear(Teachers);
    }
}
