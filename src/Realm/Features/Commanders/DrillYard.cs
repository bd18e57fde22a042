/*
 * Gives commanders experience in two ways. Begin rents a place as a time line and sets a timer;
 * End pays out when the timer fires or when FinishNow has been paid, and BreakOff frees the place
 * without a reward. ShowOff takes fame, teaches at once and then starts a pause. Time line and
 * timer belong together, so code that ends a lesson early must also cancel its timer.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The training of commanders: for some hours, or at once for fame.</summary>
sealed class DrillYard(World world)
{
    const string LessonEnd = "LessonOver";
    const long UnderWay = 1;
    const long FameLessonPause = FameTraining_TimeLine_UNIQUEID + 1;

    [Request(PCCOMMAND_CG_REQ_TRAINING_PAR1)]
    void Begin(Player lord, long commander)
    {
        if (lord.Commander(commander) is not { } pupil)
            return;
        // Places are numbered from 1: with two of them, the lines are Training_TimeLine_UNIQUEID +
        // 1 and + 2. The result is 0 if all are taken.
        var free = Enumerable.Range(1, (int)lord[_FIN_PC_TRAING_SLOT_COUNT]).Select(place => Training_TimeLine_UNIQUEID + place)
            .FirstOrDefault(line => !lord.IsResting(line));
        var refusal = lord.IsLearning(commander) ? "NSYS_ALREADY_TRAININGCMD" : free == 0 ? "NSYS_FULL_TRAINING" : WhyNot(lord, pupil);
        if (refusal is not null)
        {
            lord.Message(refusal);
            return;
        }
        Teach(world, lord, commander, free, lord.EndOf(free));
        world.Happened(lord, Deed.TrainCommander);
        lord.Command(PCCOMMAND_GC_UPDATE_TRAINING_UI);
    }

    /// <summary>Begins a training session in one of the places.</summary>
    public static void Teach(World world, Player lord, long commander, long place, DateTime end)
    {
        // The time line keeps the pupil's id in _FIN_COMMAND_COUNT, where IsLesson and End look
        // for it.
        lord.Rest(place, end)[_FIN_COMMAND_COUNT] = commander;
        world.At(end, LessonEnd, lord.Id, place);
    }

    /// <summary>Cancels a session. It gives no experience.</summary>
    [Request(PCCOMMAND_CG_CANCEL_TRAINING_PAR2)]
    void BreakOff(Player lord, long place, long commander)
    {
        if (!IsLesson(lord, place, commander))
            return;
        // Without this, the old timer could end a later lesson in the same place too early.
        world.Cancel(LessonEnd, lord.Id, place);
        lord.EndRest(place);
        lord.Command(PCCOMMAND_GC_UPDATE_TRAINING_UI);
    }

    [Request(PCCOMMAND_CG_FINISH_TRAINING_PAR2)]
    void FinishNow(Player lord, long place, long commander)
    {
        // Payment comes after the check, so a wrong place or commander costs nothing.
        if (!IsLesson(lord, place, commander) || !lord.Pay(Goods.Gold(TrainingRules.GoldForFinishing)))
            return;
        world.Cancel(LessonEnd, lord.Id, place);
        End(lord, place);
        world.Happened(lord, Deed.EndTraining);
    }

    [OnTime(LessonEnd)]
    void End(Player lord, long place)
    {
        // Does nothing if the place has no lesson under way, so a lesson can't pay out twice.
        if (lord.TimeLines.GetValueOrDefault(place) is not { } lesson || lesson[_FIN_COMMAND_PAR1] != UnderWay)
            return;
        // If the pupil is gone, nobody learns, but the place is still freed.
        if (lord.Commander(lesson[_FIN_COMMAND_COUNT]) is { } pupil)
            Learning.Give(lord, pupil, Experience(lord, isShowingOff: false));
        lord.EndRest(place);
        lord.Command(PCCOMMAND_GC_UPDATE_TRAINING_UI);
    }

    [Request(PCCOMMAND_CG_REQ_FAME_TRAINING_PAR1)]
    void ShowOff(Player lord, long commander)
    {
        var yard = lord.BuildingLevel(TrainingBuildingID);
        if (lord.Commander(commander) is not { } pupil || yard < TrainingRules.LevelForFame || lord.IsResting(FameLessonPause))
            return;
        if (WhyNot(lord, pupil) is { } refusal)
        {
            lord.Message(refusal);
            return;
        }
        // Fame is taken only after all refusals, and the amount depends on the level of the yard.
        if (!lord.Pay(Goods.Fame(TrainingRules.Fame(yard))))
            return;
        Learning.Give(lord, pupil, Experience(lord, isShowingOff: true));
        lord.Rest(FameLessonPause, lord.EndOf(FameLessonPause));
        world.Happened(lord, Deed.ShowStrength);
        lord.Command(PCCOMMAND_GC_FAME_TRAINING_COMPLETE_PAR1, commander);
    }

    [Request(PCCOMMAND_CG_REQ_ADD_TRAINING_SLOT)]
    static void AddPlace(Player lord)
    {
        // The price depends on how many places the lord already has.
        var places = lord[_FIN_PC_TRAING_SLOT_COUNT];
        if (places >= TrainingRules.MostPlaces || !lord.Pay(Goods.Gold(TrainingRules.GoldForPlace(places))))
            return;
        lord[_FIN_PC_TRAING_SLOT_COUNT]++;
        lord.World.Happened(lord, Deed.BuyTrainingPlace);
        lord.Command(PCCOMMAND_GC_UPDATE_TRAINING_UI);
    }

    /// <summary>
    /// The line must be one of the training places, so that a client can't end some other time line
    /// here. Resting is checked before the line is read.
    /// </summary>
    static bool IsLesson(Player lord, long place, long commander) =>
        place - Training_TimeLine_UNIQUEID is > 0 and <= TrainingRules.MostPlaces && lord.IsResting(place) && lord.TimeLines[place][_FIN_COMMAND_COUNT] == commander;

    /// <summary>
    /// Tutors can't be trained, and a pupil must be below the level of the main building: with that
    /// at 20, level 19 may still learn, level 20 may not.
    /// </summary>
    string? WhyNot(Player lord, Record pupil) =>
        CommanderRules.IsTutor(world.Tables, pupil[_FIN_ORIGIN_ID]) ? "NSYS_ICCMDREINFORCE_DISABLE"
        : pupil[_FIN_LV] >= lord.BuildingLevel(MainBuildingID) ? "NSYS_NOEXP_MAXCASTLELV"
        : null;

    /// <summary>
    /// Timed lessons and lessons for fame share this formula, and a global value of the realm goes
    /// into both.
    /// </summary>
    long Experience(Player lord, bool isShowingOff) =>
        TrainingRules.Experience(world.Tables, lord, isShowingOff, world.State.GlobalValues[_FIN_GLOVAR_CMDTRAIN_PLUSPRO]);
}
